/*
 * Shows the trips that the user organises or takes part in as small cards under one heading.
 * `useMyYatras` delivers them as two lists. `MyTrips` puts the organised ones first and gives each
 * card the user's role, and `MyTrip` decides whether that role or the trip's status is shown.
 * Pressing a card opens the trip by its ID.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Mountain from "lucide-react-native/icons/mountain";
import { StyleSheet, View } from "react-native";
import { useMyYatras } from "../travelQueries";
import type { Yatra } from "../yatraRecords";

/** The user's own trips, including drafts, full trips and past ones, which the public list omits. */
export function MyTrips() {
  const { t } = useTranslation();
  const { data } = useMyYatras();
  // Leaves out the heading too, both before the data has arrived and when the two lists are empty.
  // One trip in either list is enough to show the section.
  if (!data || data.organized.length + data.participating.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("travel.home.myTrips")}</Text>
      <SideBySide gap={10}>
        {data.organized.map((yatra) => (
          <MyTrip key={yatra.id} yatra={yatra} role={t("travel.trip.youOrganize")} />
        ))}
        {data.participating.map((yatra) => (
          <MyTrip key={yatra.id} yatra={yatra} role={t("travel.trip.youParticipate")} />
        ))}
      </SideBySide>
    </View>
  );
}

interface TripProps {
  yatra: Yatra;
  /** Shown unless the trip's status is more important. */
  role: string;
}

function MyTrip({ yatra: { id, title, coverImageUrl, status }, role }: TripProps) {
  const { find } = useTranslation();
  // The role is shown for an open trip, and also for a status for which `find` returns no text.
  // Any other status replaces it.
  const detail = (status !== "open" && find(`travel.publish.statuses.${status}`)) || role;
  const { colors } = useTheme();
  // The mountain lies beneath the cover, which fills the same box. It therefore shows through
  // while the cover is loading or if there is none.
  return (
    <Card onPress={() => open("YatraDetail", { yatraId: id })} style={styles.card}>
      <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
        <Mountain size={24} strokeWidth={1.4} color={colors.textSecondary} />
        <Image source={getMediaUrl(coverImageUrl)} style={StyleSheet.absoluteFill} alt="" />
      </View>
      <View style={styles.words}>
        <Text kind="label" lines={2}>
          {title}
        </Text>
        <Text kind="caption" tone={status === "cancelled" ? "danger" : "accent"} lines={1}>
          {detail}
        </Text>
      </View>
    </Card>
  );
}

/**
 * `overflow` clips the cover to the rounded corners of its box. `flex: 1` limits the words to the
 * width left beside the picture, so long titles wrap.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  card: { flexDirection: "row", alignItems: "center", width: 240, padding: 10, gap: 10 },
  picture: {
    width: 52,
    height: 52,
    borderRadius: 12,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  words: { flex: 1 },
});
