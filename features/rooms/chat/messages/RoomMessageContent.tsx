/*
 * Draws the inside of one message according to its type: a voice player, a picture, a file row, or
 * selectable text. For the first three, the message's text field holds the location of the medium,
 * which is turned into an address once and handed down. Pictures and files open through the same
 * function when pressed.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { openAddress } from "core/openAddress";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { formatFileSize } from "core/talk/formats";
import { AudioPlayer } from "core/talk/voice/AudioPlayer";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Image } from "expo-image";
import Paperclip from "lucide-react-native/icons/paperclip";
import { StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../../look/roomTokens";
import { useRoomLook } from "../../look/useRoomLook";

export function RoomMessageContent({ message }: { message: DisplayMessage }) {
  const { colors, styles: look, isDark } = useRoomLook();
  const { id, type, text, duration } = message;
  // Worked out for plain text too, where it goes unused. If no address results, the media views
  // get "".
  const address = getMediaUrl(text) ?? "";
  // Rows are recycled: without a key, a player would go on in another message.
  if (type === "audio") return <AudioPlayer key={id} url={address} duration={duration} isDarkMode={isDark} />;
  if (type === "image") return <Picture address={address} />;
  if (type === "document") return <DocumentRow message={message} address={address} />;
  // Also the fallback: a type other than the three above shows its text as it is.
  return (
    <Text selectable style={[look.text(16, 22), { color: colors.messageText }]}>
      {text}
    </Text>
  );
}

/**
 * The recycling key lets the image drop the previous picture when its row is reused for another
 * message. The image has an empty alt because the link around it already carries the label.
 */
function Picture({ address }: { address: string }) {
  const { t } = useTranslation();
  return (
    <Touchable role="link" label={t("chat.viewImage")} onPress={() => openMedium(address)}>
      <Image source={address} recyclingKey={address} alt="" style={styles.picture} />
    </Touchable>
  );
}

function DocumentRow({ message, address }: { message: DisplayMessage; address: string }) {
  const { t, language } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  // A missing size is formatted as 0, and a missing or empty name becomes the general word for a
  // document.
  const { fileName, fileSize = 0 } = message;
  return (
    <Touchable role="link" onPress={() => openMedium(address)} style={styles.document}>
      <View style={[styles.clip, { backgroundColor: colors.avatarBg }]}>
        <Paperclip size={18} color={colors.accent} />
      </View>
      <View style={styles.file}>
        <Text lines={2} style={[look.semibold(15, 19), { color: colors.messageText }]}>
          {fileName || t("chat.document")}
        </Text>
        <Text style={[look.text(12, 16), { color: colors.messageMeta }]}>
          {formatFileSize(fileSize, language)}
        </Text>
      </View>
    </Touchable>
  );
}

/** Opens the address in another member's message, if it is safe. */
async function openMedium(address: string): Promise<void> {
  // Opening can be refused or fail, which shows up as a false result. That is only logged, so the
  // user sees no message from here. Pictures take this path as well.
  if (!(await openAddress(address))) log.warn("Failed to open document URL");
}

/**
 * The picture's size is fixed, so a row keeps its height while the image loads; maxWidth narrows
 * it in a slim bubble.
 */
const styles = StyleSheet.create({
  picture: {
    width: 236,
    maxWidth: "100%",
    height: 174,
    borderRadius: density.radiusSm,
    backgroundColor: "rgba(128,128,128,0.2)",
  },
  document: { flexDirection: "row", alignItems: "center", gap: 10, paddingVertical: 4 },
  clip: { width: 38, height: 38, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  file: { flexShrink: 1 },
});
