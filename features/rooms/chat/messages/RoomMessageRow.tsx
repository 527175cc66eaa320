/*
 * Draws one message of the room chat as a row with a bubble. The sender decides everything about
 * its layout: the user's own messages sit at the right without picture or name, those of others at
 * the left with both. RoomMessageContent draws what was said, and the row adds the name above it
 * and the time below. The colours come from the room's look on each render, while sizes stay in
 * the static styles.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { formatMessageStatus } from "core/talk/formatMessageStatus";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { personaPictures, useAssistantType } from "features/chat";
import UserRound from "lucide-react-native/icons/user-round";
import { StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../../look/roomTokens";
import { useRoomLook } from "../../look/useRoomLook";
import { RoomMessageContent } from "./RoomMessageContent";

export function RoomMessageRow({ message }: { message: DisplayMessage }) {
  const { t } = useTranslation();
  const { time } = useFormat();
  const { colors, styles: look } = useRoomLook();
  // Name and time may be missing. The row then shows a fallback name, or an empty line in place of
  // the time.
  const { sender, senderName, createdAt, status } = message;
  const isOwn = sender === "user";
  // The assistant gets its translated name whatever senderName holds. For others an empty
  // senderName counts as missing, too, because of the || operator.
  const name = sender === "bot" ? t("chat.aiAssistant") : senderName || t("common.other");
  const bubble = isOwn
    ? { backgroundColor: colors.messageMine, borderColor: colors.messageMineBorder }
    : { backgroundColor: colors.messageOther, borderColor: colors.messageOtherBorder };
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      {isOwn ? null : <SenderPicture isAssistant={sender === "bot"} />}
      <View style={[styles.bubble, isOwn ? styles.ownCorner : styles.otherCorner, bubble]}>
        {isOwn ? null : (
          <Text lines={1} style={[look.bold(11, 14), styles.name, { color: colors.accent }]}>
            {name}
          </Text>
        )}
        <RoomMessageContent message={message} />
        <Text style={[look.text(11, 14), styles.time, { color: colors.messageMeta }]}>
          {createdAt ? `${time(createdAt)} ${formatMessageStatus(status)}`.trim() : ""}
        </Text>
      </View>
    </View>
  );
}

/**
 * Picture beside a message that isn't the user's own. Both hooks run before the branch, since
 * React needs the same hooks in the same order on each render, so the assistant type is read for
 * people as well.
 */
function SenderPicture({ isAssistant }: { isAssistant: boolean }) {
  const { colors } = useRoomLook();
  const assistant = useAssistantType();
  if (isAssistant)
    return <Image source={personaPictures[assistant]} contentFit="contain" alt="" style={styles.persona} />;
  return (
    <View
      style={[styles.picture, { backgroundColor: colors.avatarBg, borderColor: colors.messageOtherBorder }]}
    >
      <UserRound size={18} color={colors.messageMeta} />
    </View>
  );
}

/**
 * The corner styles follow the bubble style in the row's array, so their radius of 6 replaces 16
 * at one lower corner. Persona and plain picture are both 34 wide, which keeps the bubbles
 * aligned.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-end", gap: 8, paddingVertical: 4 },
  ownRow: { justifyContent: "flex-end" },
  bubble: {
    flexShrink: 1,
    maxWidth: density.messageMaxWidth,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 16,
    borderWidth: 1,
    gap: 4,
  },
  ownCorner: { borderBottomRightRadius: 6 },
  otherCorner: { borderBottomLeftRadius: 6 },
  name: { letterSpacing: 0.8, textTransform: "uppercase" },
  time: { alignSelf: "flex-end" },
  picture: {
    width: 34,
    height: 34,
    borderRadius: 11,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  persona: { width: 34, height: 34 },
});
