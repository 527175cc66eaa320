/*
 * Shows three equal tiles side by side that sum up a trip: when, how many people and how much.
 * Facts turns the record into finished texts, and Fact only lays out an icon with three lines, so
 * the rules for missing values are all in Facts.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import UsersRound from "lucide-react-native/icons/users-round";
import Wallet from "lucide-react-native/icons/wallet";
import { StyleSheet, View } from "react-native";
import { formatDateRange, getTripDuration } from "../tripDates";
import type { Yatra } from "../yatraRecords";

/** Dates, participants and price. */
export function Facts({ yatra }: { yatra: Yatra }) {
  const { t, language } = useTranslation();
  // Without a limit, the count stands alone: 5 participants give "5", and with a limit of 20 they
  // give "5/20". A limit of 0 counts as no limit. A trip without costEstimate is shown as free and
  // gets no note about the price per person.
  const { startDate, endDate, participantCount, maxParticipants, costEstimate } = yatra;
  return (
    <View style={styles.row}>
      <Fact
        icon={CalendarDays}
        name={t("travel.trip.dates")}
        value={formatDateRange(startDate, endDate, language)}
        detail={t("travel.days", { count: getTripDuration(startDate, endDate) })}
      />
      <Fact
        icon={UsersRound}
        name={t("travel.trip.participants")}
        value={maxParticipants ? `${participantCount}/${maxParticipants}` : String(participantCount)}
        detail={t(maxParticipants ? "travel.trip.spots" : "travel.trip.noLimit")}
      />
      <Fact
        icon={Wallet}
        name={t("travel.trip.budget")}
        value={costEstimate || t("travel.trip.free")}
        detail={costEstimate && t("travel.trip.perPerson")}
      />
    </View>
  );
}

interface FactProps {
  icon: LucideIcon;
  name: string;
  /**
   * Already formatted text, cut after three lines.
   */
  value: string;
  /**
   * Empty when there is nothing to add, as for a free trip.
   */
  detail: string;
}

/**
 * The icon is renamed to Icon because JSX treats lowercase tags as built-in elements, not as
 * variables.
 */
function Fact({ icon: Icon, name, value, detail }: FactProps) {
  const { colors, inks } = useTheme();
  return (
    <View style={[styles.fact, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <Icon size={18} color={inks.accent} />
      <Text kind="caption" tone="secondary" lines={1} align="center" style={styles.small}>
        {name}
      </Text>
      <Text kind="label" lines={3} align="center" style={styles.value}>
        {value}
      </Text>
      <Text kind="caption" tone="secondary" lines={2} align="center" style={styles.small}>
        {detail}
      </Text>
    </View>
  );
}

/**
 * With flex 1 the tiles share the row's width equally, whatever the length of their texts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  fact: {
    flex: 1,
    alignItems: "center",
    gap: 3,
    paddingHorizontal: 6,
    paddingVertical: 12,
    borderRadius: 16,
    borderWidth: 1,
  },
  small: { fontSize: 12, lineHeight: 16 },
  value: { fontWeight: "700" },
});
