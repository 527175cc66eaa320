/*
 * Tells the reader of a service page where the service takes place and in which formats it is
 * offered. The channel picks the icon and the heading, the address or a fallback text stands
 * below, and the formats follow as tags that wrap onto further lines.
 */
import { useTranslation } from "core/language/useTranslation";
import { IconTile } from "core/ui/IconTile";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import Video from "lucide-react-native/icons/video";
import { StyleSheet, View } from "react-native";
import { nameChannel } from "../categoryLook";
import type { BookableService } from "../serviceRecords";

/**
 * The formats that have a translation. The literal types let the translation key below be checked,
 * so a name added here needs its text too.
 */
const known = ["individual", "group", "subscription", "event", "donation"] as const;

/** How and where the service takes place, and the number of participants. */
export function FormatCard({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { channel, offlineAddress, formats } = service;
  // "group" becomes its translated name, while a format that isn't in the list is shown just as it
  // was received.
  const nameFormat = (format: string) => {
    const name = known.find((one) => one === format);
    return name ? t(`portal.serviceDetail.formats.${name}`) : format;
  };
  return (
    <View style={[styles.card, { backgroundColor: colors.surfaceElevated, borderColor: colors.border }]}>
      <IconTile icon={channel === "offline" ? MapPin : Video} size={42} />
      <View style={styles.words}>
        <Text kind="strong">{nameChannel(channel, t)}</Text>
        <Text kind="caption" tone="secondary" selectable>
          {offlineAddress || t("portal.serviceDetail.onlineSessionFallback")}
        </Text>
        {formats.length > 0 ? (
          <View style={styles.tags}>
            {formats.map((format) => (
              <Text key={format} kind="caption" style={[styles.tag, { backgroundColor: colors.accentSoft }]}>
                {nameFormat(format)}
              </Text>
            ))}
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The tags are Text elements with a background, and overflow: "hidden" is what clips it to the
 * rounded corners on iOS.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    gap: 12,
    padding: 14,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  words: { flex: 1, gap: 2 },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 6, marginTop: 6 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12, overflow: "hidden", fontWeight: "600" },
});
