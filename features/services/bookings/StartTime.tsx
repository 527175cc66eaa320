/*
 * Shows a booking's date and time as two facts, each an icon with a text. The date is the first
 * ten characters of `scheduledAt`, "2027-01-05" from "2027-01-05T18:30", so the day is the one
 * written in the booking. The time is read and formatted with the service's timezone. An empty
 * result from either formatter gives way to a fallback.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { readWallTime } from "core/language/wallTime";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Calendar from "lucide-react-native/icons/calendar";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import type { Booking } from "./bookingRecords";

/** Start of a booking in the service's timezone, which is named if the user's own differs. */
export function StartTime({ scheduledAt, timezone }: Pick<Booking, "scheduledAt" | "timezone">) {
  const { t } = useTranslation();
  const format = useFormat();
  return (
    <>
      <Fact
        icon={Calendar}
        text={format.weekdayAndDay(scheduledAt.slice(0, 10)) || t("portal.bookingCard.dateMissing")}
      />
      <Fact icon={Clock} text={format.placeTime(readWallTime(scheduledAt, timezone), timezone) || "--:--"} />
    </>
  );
}

/**
 * `icon` is renamed to `Icon` because JSX takes a lower-case tag for a built-in element, not a
 * variable.
 */
export function Fact({ icon: Icon, text }: { icon: LucideIcon; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.fact}>
      <Icon size={16} color={colors.accent} />
      <Text kind="label" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fact: { flexDirection: "row", alignItems: "center", gap: 6, flexShrink: 1 },
  text: { flexShrink: 1 },
});
