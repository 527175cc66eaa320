/*
 * Draws one notification as a touchable row: an icon chosen by its type, the title with its age,
 * and the body if there is one. The row holds no state. Whether it is read comes with the
 * notification and changes three things together: the background tint, the weight of the title and
 * the dot at the end.
 */
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { AppNotification } from "../notificationList";
import { relativeTime } from "./relativeTime";
import { getTypeLook } from "./typeLook";

interface Props {
  notification: AppNotification;
  onPress: () => void;
}

export function NotificationRow({ notification, onPress }: Props) {
  const { language } = useTranslation();
  // relativeTime doesn't read the clock itself, so the age is only as fresh as this value: with a
  // `now` 59 minutes after receivedAt it gives "59 min ago", a minute later "1 hr ago".
  const now = useNow();
  const { dark } = useTheme();
  const { type, title, body, receivedAt, isRead } = notification;
  // The colour must be a six-digit hex value, as the icon's background appends 18 to it as the
  // alpha channel: "#007AFF" becomes "#007AFF18", about 9% opaque.
  const { icon: Icon, color } = getTypeLook(type, dark);
  const newGround = dark ? "rgba(255,255,255,0.04)" : "rgba(0,122,255,0.04)";
  return (
    <Touchable onPress={onPress} style={[styles.row, !isRead && { backgroundColor: newGround }]}>
      <View style={[styles.icon, { backgroundColor: `${color}18` }]}>
        <Icon size={20} color={color} />
      </View>
      <View style={styles.texts}>
        <View style={styles.top}>
          <Text lines={2} style={[styles.title, { fontWeight: isRead ? "400" : "600" }]}>
            {title}
          </Text>
          <Text kind="caption" tone="secondary" style={styles.time}>
            {relativeTime(receivedAt, language, now)}
          </Text>
        </View>
        {body ? (
          <Text kind="label" tone="secondary" lines={2} style={styles.body}>
            {body}
          </Text>
        ) : null}
      </View>
      {isRead ? null : <View style={styles.dot} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 12, paddingHorizontal: 20 },
  icon: { width: 40, height: 40, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 2 },
  top: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  // Small enough for Russian titles on narrow phones.
  title: { flex: 1, fontSize: 15 },
  time: { fontSize: 12 },
  body: { fontWeight: "400" },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: "#007AFF" },
});
