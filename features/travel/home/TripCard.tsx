/*
 * Turns a trip into the props of TravelCard: its theme as a badge, its route, dates and
 * participants as facts, and a chip that tells how its start relates to today. Pressing the card
 * opens the trip's details.
 */
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import MapPin from "lucide-react-native/icons/map-pin";
import Mountain from "lucide-react-native/icons/mountain";
import UsersRound from "lucide-react-native/icons/users-round";
import { StyleSheet } from "react-native";
import { formatDateRange, getDaysUntilStart, getTripDuration } from "../tripDates";
import { useRouteName } from "../useRouteName";
import { getYatraThemeLabel } from "../vocabulary";
import type { Yatra } from "../yatraRecords";
import { TravelCard } from "./TravelCard";

export function TripCard({ yatra }: { yatra: Yatra }) {
  const { t, language } = useTranslation();
  const { colors, onAccent } = useTheme();
  const { title, theme, coverImageUrl, startDate, endDate } = yatra;
  const days = t("travel.days", { count: getTripDuration(startDate, endDate) });
  // Hooks are called inside the list of facts below, so neither that list nor its entries may
  // become conditional, and no early return may come before it.
  return (
    <TravelCard
      title={title}
      picture={coverImageUrl}
      icon={Mountain}
      badges={
        <PictureLabel text={getYatraThemeLabel(theme, language)} ground={colors.accent} ink={onAccent} />
      }
      facts={[
        { icon: MapPin, text: useRouteName(yatra) },
        { icon: CalendarDays, text: `${formatDateRange(startDate, endDate, language)} (${days})` },
        { icon: UsersRound, text: useParticipants(yatra) },
      ]}
      foot={<StartChip date={startDate} />}
      onPress={() => open("YatraDetail", { yatraId: yatra.id })}
    />
  );
}

/**
 * With a limit on places, the text is given both numbers, for example 3 taken of 10. Without one,
 * or with a limit of 0, it is given just the count.
 */
function useParticipants({ participantCount: count, maxParticipants: places }: Yatra): string {
  const { t } = useTranslation();
  return places ? t("travel.participantsOf", { taken: count, places }) : t("travel.participants", { count });
}

function StartChip({ date }: { date: string }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Whole cases follow from the sign: 3 announces the start, 0 means today, and -2 means under
  // way. The start date alone decides this.
  const count = getDaysUntilStart(date, useNow());
  // The digits added to a colour are its opacity in hex: 26 is 38 of 255, about 15 percent. This
  // needs palette colours written as # and six digits; another notation would give an invalid
  // colour.
  const look =
    count > 0
      ? ({ text: t("travel.home.startsIn", { count }), tone: "secondary", ground: colors.surface } as const)
      : count === 0
        ? ({ text: t("travel.home.today"), tone: "success", ground: `${colors.success}26` } as const)
        : ({ text: t("travel.home.inProgress"), tone: "warning", ground: `${colors.warning}26` } as const);
  return (
    <Text kind="caption" tone={look.tone} style={[styles.chip, { backgroundColor: look.ground }]}>
      {look.text}
    </Text>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: "flex-start",
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 13,
    overflow: "hidden",
    fontWeight: "700",
  },
});
