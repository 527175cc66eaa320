/*
 * Puts a message into a row of the chat: own messages at the end without a picture, others at the
 * start beside the picture of their sender. The row picks the colors once and hands them to the
 * content, links and sources, so these match the bubble around them.
 */
import type { Contact } from "core/directory/contact";
import { useTranslation } from "core/language/useTranslation";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { describeMessage } from "core/talk/describeMessage";
import { Avatar } from "core/ui/Avatar";
import { Pressable } from "core/ui/Pressable";
import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import { personaPictures, useAssistantType } from "../../assistant/personas";
import { AnswerSources } from "../../assistant/sources/AnswerSources";
import { useChatLook } from "../look/chatLook";
import { getInitial } from "../person/initial";
import { Bubble } from "./Bubble";
import { MessageContent } from "./MessageContent";
import { MessageLinks } from "./MessageLinks";

interface Props {
  message: DisplayMessage;
  /** The other person. */
  peer?: Contact;
  /**
   * Without this, the row can't be reached by keyboard.
   */
  onLongPress?: () => void;
  /** Called with a question for the assistant. */
  onAsk: (question: string) => void;
}

export function MessageRow({ message, peer, onLongPress, onAsk }: Props) {
  const { t } = useTranslation();
  const look = useChatLook();
  const { sender, assistantContext } = message;
  // Own content is always drawn as on a dark bubble, whatever the mode of the look; for others the
  // mode decides.
  const isOwn = sender === "user";
  const colors = isOwn ? look.own : look.other;
  // Spoken label of the row. The row itself is not one accessible element, as that would hide the
  // links and buttons inside it from screen readers.
  const words = describeMessage(message, t);
  return (
    <Pressable
      accessible={false}
      // Keyboard focus reaches only messages that have an action.
      focusable={onLongPress !== undefined}
      role="article"
      aria-label={isOwn ? `${t("chat.inbox.you")}: ${words}` : words}
      onLongPress={onLongPress}
      style={({ pressed }) => [styles.row, isOwn && styles.own, pressed && styles.pressed]}
    >
      {isOwn ? null : sender === "other" ? <PeerPicture peer={peer} /> : <AssistantPicture />}
      <Bubble isOwn={isOwn}>
        <MessageContent message={message} colors={colors} isDark={isOwn || look.mode === "dark"} />
        <MessageLinks message={message} colors={colors} onAsk={onAsk} />
        {isOwn ? null : <AnswerSources sources={assistantContext?.sources ?? []} colors={colors} />}
      </Bubble>
    </Pressable>
  );
}

function PeerPicture({ peer }: Pick<Props, "peer">) {
  // Without a peer the name is empty, and `getInitial` receives an empty object, so the avatar can
  // be drawn before the contact is known.
  const name = peer?.spiritualName || peer?.karmicName || "";
  return <Avatar square size={34} name={name} url={peer?.avatarUrl} initials={getInitial(peer ?? {})} />;
}

/**
 * A separate component, so that the hook runs only in rows that show the assistant. That is any
 * sender except "user" and "other". The empty `alt` marks the picture as decoration.
 */
function AssistantPicture() {
  return (
    <Image source={personaPictures[useAssistantType()]} contentFit="contain" alt="" style={styles.persona} />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "flex-end",
    gap: 8,
    paddingVertical: 4,
  },
  own: { justifyContent: "flex-end" },
  pressed: { opacity: 0.86 },
  persona: { width: 34, height: 34 },
});
