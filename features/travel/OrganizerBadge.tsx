/*
 * Reads an organiser's statistics by user ID and shows them as a badge. `findTier` reduces them to
 * one tier, and the `tiers` table turns that into the icon and colour which both variants share.
 * The compact variant is a pill with the tier's name. The full one is a card that adds the figures
 * from `Counts` and, if there are any, the recommendations.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { shades } from "core/theme/shades";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Text } from "core/ui/Text";
import type { LucideIcon } from "lucide-react-native";
import Award from "lucide-react-native/icons/award";
import MapIcon from "lucide-react-native/icons/map";
import Medal from "lucide-react-native/icons/medal";
import Star from "lucide-react-native/icons/star";
import ThumbsUp from "lucide-react-native/icons/thumbs-up";
import UserCheck from "lucide-react-native/icons/user-check";
import UsersRound from "lucide-react-native/icons/users-round";
import { StyleSheet, View } from "react-native";
import { findTier, type OrganizerStats, type OrganizerTier, organizerStatsQuery } from "./organizerStats";

interface Props {
  userId: number;
  variant?: "compact" | "full";
}

/**
 * As a full `Record`, this doesn't compile until a new `OrganizerTier` has its icon and colour.
 * The colours must keep the form #RRGGBB, because the full card appends two digits for opacity.
 */
const tiers: Record<OrganizerTier, { icon: LucideIcon; color: string }> = {
  master: { icon: Award, color: "#FFD700" },
  experienced: { icon: Medal, color: "#C0C0C0" },
  organizer: { icon: UsersRound, color: "#CD7F32" },
  novice: { icon: ThumbsUp, color: "#8E8E93" },
};
/**
 * Colours of the figures, which don't depend on the tier: grey for trips and participants, gold
 * for the rating and green for recommendations.
 */
const grey = "#A1A1AA";
const gold = "#FFD700";
const green = "#4CD471";

/** Badge for an organiser's experience. Renders nothing if they haven't organised any trips. */
export function OrganizerBadge({ userId, variant = "compact" }: Props) {
  const { t } = useTranslation();
  const { data: stats } = useRead(organizerStatsQuery(userId));
  // Covers both missing statistics, such as before the first read has finished, and a count of 0.
  // `findTier` is therefore only called for somebody with trips.
  if (!stats?.organizedCount) return null;
  const tier = findTier(stats);
  const { icon: Icon, color } = tiers[tier];
  // Built once, because both variants contain it. The tier is also the last part of the
  // translation key, so a new tier needs a text as well.
  const name = (
    <Text kind="label" lines={1} style={{ color }}>
      {t(`contacts.organizer_tiers.${tier}`)}
    </Text>
  );
  if (variant === "compact")
    return (
      <View style={[styles.pill, { borderColor: color }]}>
        <Icon size={16} color={color} />
        {name}
      </View>
    );
  // The disc behind the icon is a faint version of the tier's colour. "#FFD700" becomes
  // "#FFD70020" for the ground, about 13% opaque (32 of 255), and "#FFD70040" for the border,
  // about 25%.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <View style={[styles.disc, { backgroundColor: `${color}20`, borderColor: `${color}40` }]}>
          <Icon size={18} color={color} />
        </View>
        {name}
      </View>
      <Counts stats={stats} />
      {stats.recommendations > 0 ? (
        <View style={styles.line}>
          <ThumbsUp size={16} color={green} />
          <Text kind="label" style={{ color: green }}>
            {stats.recommendations} {t("contacts.recommendations", { count: stats.recommendations })}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * Three columns of equal width. The icons have no visible caption, so `LabelledIcon` gives each a
 * name. The average can be a fraction and is formatted with `decimal`, while the two totals are
 * printed as they are.
 */
function Counts({ stats }: { stats: OrganizerStats }) {
  const { t } = useTranslation();
  const { decimal } = useFormat();
  return (
    <View style={styles.counts}>
      <View style={styles.count}>
        <LabelledIcon name={t("travel.home.trips")}>
          <MapIcon size={16} color={grey} />
        </LabelledIcon>
        <Text kind="strong" style={styles.number}>
          {stats.organizedCount}
        </Text>
      </View>
      <View style={[styles.count, styles.middle]}>
        <LabelledIcon name={t("cafe.list.rating")}>
          <Star size={16} color={gold} fill={gold} />
        </LabelledIcon>
        <Text kind="strong" style={{ color: gold }}>
          {decimal(stats.averageRating)}
        </Text>
      </View>
      <View style={styles.count}>
        <LabelledIcon name={t("travel.trip.participants")}>
          <UserCheck size={16} color={grey} />
        </LabelledIcon>
        <Text kind="strong" style={styles.number}>
          {stats.totalParticipants}
        </Text>
      </View>
    </View>
  );
}

/**
 * Divides the columns. The middle one draws it on both sides, so the outer ones need no border.
 */
const line = "rgba(255,255,255,0.12)";

/**
 * The card has a fixed dark ground instead of one from the theme, which keeps the white numbers
 * and pale dividers readable. The disc's radius is half its side, 16 of 32, which makes it round.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: "flex-start",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 16,
    borderWidth: 1,
    backgroundColor: shades.words,
  },
  card: {
    width: "100%",
    maxWidth: 320,
    padding: 14,
    gap: 12,
    borderRadius: 20,
    backgroundColor: "rgba(20,20,20,0.8)",
  },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  disc: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  counts: { flexDirection: "row" },
  count: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 6 },
  middle: { borderColor: line, borderLeftWidth: 1, borderRightWidth: 1 },
  number: { color: "#FFFFFF" },
});
