/*
 * Draws one message of a ticket as a bubble with its text, caption and picture, each only if
 * present, and a last line with origin and time. The direction decides side, colour and which
 * lower corner is less round. The component keeps no state, so everything shown follows from the
 * message, the language and the theme.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import type { SupportMessage } from "core/support/supportRecords";
import { column } from "core/ui/column";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { nameOrigin } from "../origins";

/** The user's own messages are on the right, those of the support on the left. */
export function MessageBubble({ message }: { message: SupportMessage }) {
  const { t } = useTranslation();
  const { numericDayAndTime } = useFormat();
  const { colors } = useTheme();
  const { direction, text, caption, source, sentAt, CreatedAt } = message;
  // Any direction other than "outbound" is drawn as a message of the support.
  const isOwn = direction === "outbound";
  // A path such as "uploads/a.jpg" becomes "/uploads/a.jpg" before getMediaUrl gets it. Paths with
  // a leading slash, http or https addresses and an empty address are passed on as they are. The
  // result also serves as recyclingKey, so that a reused image view doesn't go on showing the
  // picture of another message.
  const picture = getPicture(message.mediaUrl);
  const look = {
    backgroundColor: isOwn ? colors.accentSoft : colors.surfaceElevated,
    borderColor: colors.border,
  };
  // Without a sending time, the time of creation is shown. Empty parts are filtered out below, so
  // no separator is left over when the origin has no name.
  const origin = [nameOrigin(source, t), numericDayAndTime(sentAt || CreatedAt)];
  return (
    <View style={[styles.row, isOwn && styles.own]}>
      <View style={[styles.bubble, isOwn ? styles.ownCorner : styles.otherCorner, look]}>
        {text ? <Text selectable>{text}</Text> : null}
        {caption ? <Text selectable>{caption}</Text> : null}
        {picture ? (
          <Image
            source={picture}
            recyclingKey={picture}
            alt={t("support.conversation.image")}
            style={styles.picture}
          />
        ) : null}
        <Text kind="caption" tone="secondary" style={styles.origin}>
          {origin.filter(Boolean).join(" • ")}
        </Text>
      </View>
    </View>
  );
}

/** Returns the address of a picture. Some of the server's paths lack the leading slash. */
const getPicture = (address: string) =>
  getMediaUrl(!address || /^(https?:\/)?\//i.test(address) ? address : `/${address}`);

/**
 * The corner styles come after the bubble's in the style array and set one corner to 6 instead of
 * 18.
 */
const styles = StyleSheet.create({
  row: { ...column, flexDirection: "row", paddingVertical: 4 },
  own: { justifyContent: "flex-end" },
  bubble: {
    flexShrink: 1,
    maxWidth: "84%",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    gap: 6,
  },
  ownCorner: { borderBottomRightRadius: 6 },
  otherCorner: { borderBottomLeftRadius: 6 },
  picture: { width: 220, maxWidth: "100%", height: 160, borderRadius: 12 },
  origin: { alignSelf: "flex-end" },
});
