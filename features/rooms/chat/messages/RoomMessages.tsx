/*
 * Lists the messages of a room, or shows the state of the reading while there is nothing to list.
 * It holds no state of its own: the messages, the paging and the reading come in as the result of
 * useRoomMessages. Each message is handed to RoomMessageRow, and TalkList gets callbacks that tell
 * it the kind of a row and what to say of it.
 */
import { isClosed } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { describeMessage } from "core/talk/describeMessage";
import { TalkList } from "core/talk/TalkList";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../../look/roomTokens";
import { useRoomLook } from "../../look/useRoomLook";
import { RoomMessageRow } from "./RoomMessageRow";
import type { RoomTalk } from "./useRoomMessages";

/** Height of the list that lies behind the card above it. */
export const topOverlap = 28;

/** Messages of the room, from the newest up. */
export function RoomMessages(props: RoomTalk) {
  const { query, firstReading, messages, hasOlder, isLoadingOlder, loadOlder } = props;
  const { t } = useTranslation();
  const { colors } = useRoomLook();
  // The newest message is the last one; an empty list gives undefined. Its id goes to the list as
  // sentId only if the user wrote it.
  const last = messages.at(-1);
  // While the first page loads without any message, the reading state takes the whole place. Once
  // a message is there, the list appears and the same state moves into its header. A closed error
  // hides the list even if messages are loaded.
  if ((firstReading && !last) || isClosed(query.error)) return <ReadState query={query} />;
  return (
    <TalkList
      messages={messages}
      renderMessage={(message) => <RoomMessageRow message={message} />}
      kindOf={({ sender, type }) => `${sender} ${type}`}
      sayOf={(message) =>
        message.sender !== "user" && [message.senderName, describeMessage(message, t)].join(": ")
      }
      sentId={last?.sender === "user" ? last.id : undefined}
      hasOlder={hasOlder}
      loadOlder={loadOlder}
      dayColors={{ text: colors.messageMeta, rule: colors.messageOtherBorder }}
      header={
        <View style={styles.older}>
          {firstReading ? <ReadState query={firstReading} /> : null}
          {isLoadingOlder ? <ActivityIndicator size="small" color={colors.accent} /> : null}
        </View>
      }
      footer={<View style={styles.end} />}
      empty={<NothingSaid />}
    />
  );
}

/**
 * Card for a talk without messages. The space above it gives way first when height is short, as it
 * may shrink from 80.
 */
function NothingSaid() {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  const card = { backgroundColor: colors.emptyCard, borderColor: colors.emptyCardBorder };
  return (
    <View style={styles.empty}>
      <View style={styles.space} />
      <View style={[styles.card, card]}>
        <Text align="center" style={[look.semibold(19, 22), { color: colors.messageText }]}>
          {t("chat.noHistory")}
        </Text>
        <Text align="center" style={[look.text(15, 18), { color: colors.messageMeta }]}>
          {t("chat.startInRoom")}
        </Text>
      </View>
    </View>
  );
}

/**
 * The header is at least 28 + 36 = 64 high. Its upper 28 lie behind the card, and the remaining 36
 * are reserved, so a small spinner can come and go without moving the messages.
 */
const styles = StyleSheet.create({
  older: { minHeight: topOverlap + 36, paddingTop: topOverlap, justifyContent: "center" },
  end: { height: 10 },
  empty: { flex: 1, alignItems: "center", paddingTop: topOverlap, paddingHorizontal: 24 },
  // Smaller beneath an open book on a small phone.
  space: { flexBasis: 80, flexShrink: 1 },
  card: { borderRadius: density.radiusLg, borderWidth: 1, padding: density.spacingLg, gap: 6, maxWidth: 360 },
});
