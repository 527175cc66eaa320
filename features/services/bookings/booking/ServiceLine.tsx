/*
 * Shows the title of a service, its provider's name if there is one, and a badge for the channel.
 * Everything comes from the service prop; the card keeps no state and offers no action.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import User from "lucide-react-native/icons/user";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import { nameChannel } from "../../categoryLook";
import type { BookableService } from "../../serviceRecords";

/** The service being booked and its provider. */
export function ServiceLine({ service: { title, owner, channel } }: { service: BookableService }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Only "offline" gets the map pin. Any other channel value falls through to the video icon, so a
  // new kind of meeting in person needs its own case here.
  const Icon = channel === "offline" ? MapPin : Video;
  return (
    <Card style={styles.card}>
      <Text kind="title" lines={3} style={styles.title}>
        {title}
      </Text>
      <View style={styles.line}>
        {owner.karmicName ? (
          <View style={styles.owner}>
            <User size={15} color={colors.textSecondary} />
            <Text kind="label" tone="secondary" lines={1} style={styles.name}>
              {owner.karmicName}
            </Text>
          </View>
        ) : null}
        <View style={[styles.channel, { backgroundColor: colors.accentSoft }]}>
          <Icon size={14} color={colors.accent} />
          <Text kind="caption" lines={1}>
            {nameChannel(channel, t)}
          </Text>
        </View>
      </View>
    </Card>
  );
}

/**
 * Both owner and name need flexShrink: the name can become narrower only if the row around it
 * does. Together they let a long name be cut to its one line instead of pushing past the card's
 * edge.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  title: { fontSize: 19, lineHeight: 26 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  owner: { flexDirection: "row", alignItems: "center", gap: 5, flexShrink: 1 },
  name: { flexShrink: 1 },
  channel: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 10,
    height: 26,
    borderRadius: 13,
  },
});
