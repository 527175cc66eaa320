/*
 * Connects a chat's state with the generic `TalkList`. Messages, paging and status come from
 * `chat`; this component adds how a row looks, what is read aloud and what stands above, below or
 * in place of the messages. `MessageRow` sends its questions back through the chat's own
 * `handleSendMessage`.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { describeMessage } from "core/talk/describeMessage";
import { TalkList } from "core/talk/TalkList";
import { dialog } from "core/ui/dialog";
import { ReadState } from "core/ui/states";
import { StyleSheet, View } from "react-native";
import { noteEndSeen } from "../../state/reading";
import type { Chat } from "../../state/useChat";
import { useChatLook } from "../look/chatLook";
import { MessageRow } from "../message/MessageRow";
import { FirstWords } from "./FirstWords";
import { LoadingOlder, StatusLine } from "./StatusLine";

export function MessageList({ chat }: { chat: Chat }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { messages, person, firstReading, deleteMessage, hasOlderMessages, loadOlderMessages } = chat;
  const { other, isOnPicture } = useChatLook();

  // Only messages sent from this device have no numeric id yet.
  const last = messages.at(-1);
  // "42" converts to a number and gives undefined, while an id such as "local-1" converts to NaN
  // and is passed on. Only the newest message counts, and only if it is the user's own.
  const sentId = last?.sender === "user" && Number.isNaN(Number(last.id)) ? last.id : undefined;

  // Nothing is deleted unless the dialog is confirmed. Rows get this handler only for the user's
  // own messages.
  const handleDeleteMessage = async ({ id }: DisplayMessage) => {
    const words = { title: t("chat.deleteTitle"), message: t("chat.deleteMsg"), yes: t("chat.delete") };
    if (await dialog.confirm({ ...words, danger: true })) await deleteMessage(id);
  };

  return (
    <TalkList
      messages={messages}
      renderMessage={(item) => (
        <MessageRow
          message={item}
          peer={person}
          onLongPress={item.sender === "user" ? () => handleDeleteMessage(item) : undefined}
          onAsk={chat.handleSendMessage}
        />
      )}
      kindOf={({ sender, type }) => `${sender} ${type}`}
      sayOf={(message) => message.sender !== "user" && describeMessage(message, t)}
      sentId={sentId}
      onEndSeen={(isSeen) => {
        // Reading is noted per pair of user and person, so with the assistant, or without a user
        // id, there is nothing to note.
        if (userId && person) noteEndSeen({ userId, peerId: person.ID }, isSeen);
      }}
      hasOlder={hasOlderMessages}
      loadOlder={loadOlderMessages}
      dayColors={{ text: other.subText, rule: isOnPicture ? "rgba(255,255,255,0.28)" : other.borderColor }}
      header={
        firstReading ? (
          <ReadState query={firstReading} />
        ) : (
          <LoadingOlder isLoading={chat.isLoadingOlderMessages} />
        )
      }
      footer={<StatusLine chat={chat} />}
      empty={
        <View style={styles.empty}>
          {person && !person.isDeleted ? <FirstWords person={person} /> : null}
          <StatusLine chat={chat} />
        </View>
      }
    />
  );
}

/**
 * Keeps the status line at the bottom even when `FirstWords` is left out, as for a deleted person.
 */
const styles = StyleSheet.create({ empty: { flex: 1, justifyContent: "flex-end" } });
