/*
 * Lists the slots of one day as radio chips, under a heading with the session length and, where
 * otherZone gives one, the timezone. The day is found in availableSlots by its date string, and a
 * pressed time goes to the parent, which returns it as selectedTime.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { readWallTime } from "core/language/wallTime";
import { Chip } from "core/ui/Chip";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { useLargeFont } from "core/ui/useLargeFont";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import { useEffect, useRef } from "react";
import { Platform, StyleSheet, View } from "react-native";
import type { CalendarSlotDay } from "./slotDays";

interface Props {
  availableSlots: CalendarSlotDay[];
  selectedDate: string;
  selectedTime?: string;
  onTimeSelect: (time: string) => void;
  timezone: string;
  /**
   * Shown in the badge only, as 60 if absent. Which times can be pressed depends on each slot's
   * own flag.
   */
  durationMinutes?: number;
}

/** Times of the selected day. */
export function Times(props: Props) {
  const { availableSlots, selectedDate, selectedTime, onTimeSelect, timezone, durationMinutes = 60 } = props;
  const { t } = useTranslation();
  const { otherZone } = useFormat();
  const { colors } = useTheme();
  // A selected day that is no longer listed, for example after the slots were refreshed, is
  // treated as a day without times.
  const slots = availableSlots.find(({ date }) => date === selectedDate)?.slots ?? [];
  // Noon stands in for the day, since no time may be chosen yet and a zone's offset can depend on
  // the date. Clock changes usually happen at night, so noon already has the offset that holds for
  // the daytime.
  const zone = otherZone(readWallTime(`${selectedDate}T12:00`, timezone), timezone);
  const isLarge = useLargeFont();
  // The tabIndex of -1 on this View lets code focus it without adding a stop for the Tab key.
  const place = useRef<View>(null);
  // Moves keyboard focus here, past the rest of the month. Screen readers announce the change.
  useEffect(() => {
    // Also runs on mount, so the first day chosen moves the focus just as later ones do.
    if (selectedDate && Platform.OS === "web") place.current?.focus();
  }, [selectedDate]);
  // The key on SideBySide mounts a new row for each date, so nothing the row holds itself carries
  // over from the previous day.
  return (
    <View
      ref={place}
      role="radiogroup"
      aria-label={t("portal.serviceCalendar.availableTime")}
      tabIndex={-1}
      style={[styles.section, { borderColor: colors.border }]}
    >
      <View style={styles.top}>
        <Text kind="strong" style={styles.title}>
          {t("portal.serviceCalendar.availableTime") + (zone && ` (${zone})`)}
        </Text>
        <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
          <Clock size={13} color={colors.accent} />
          <Text kind="caption">
            {t("portal.serviceCalendar.durationMinutes", { count: durationMinutes })}
          </Text>
        </View>
      </View>
      {slots.length > 0 ? (
        <SideBySide key={selectedDate} gap={8} inset={12} itemWidth={isLarge ? 108 : 72}>
          {slots.map(({ time, available }) => (
            <Chip
              key={time}
              role="radio"
              title={time}
              selected={time === selectedTime}
              disabled={!available}
              onPress={() => onTimeSelect(time)}
              solid
            />
          ))}
        </SideBySide>
      ) : (
        <Text tone="secondary" align="center" style={[styles.none, { backgroundColor: colors.surface }]}>
          {t("portal.serviceCalendar.noSlots")}
        </Text>
      )}
    </View>
  );
}

/**
 * The zero outline hides the browser's focus ring on the section, which receives focus from code
 * and is not a control itself.
 */
const styles = StyleSheet.create({
  section: {
    gap: 10,
    paddingTop: 12,
    marginTop: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  title: { flexShrink: 1 },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 9,
    height: 24,
    borderRadius: 12,
  },
  none: { padding: 16, borderRadius: 14, overflow: "hidden" },
});
