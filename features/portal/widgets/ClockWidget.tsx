/*
 * Draws the current time as hours, a colon and minutes inside the shared widget frame, with the
 * date below in the wider sizes. Each render derives the digits, the date and the frame's label
 * from one moment, so they can't disagree. The look supplies the colours, and the visual policy
 * decides whether the colon blinks.
 */
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useFormat, useNow } from "core/language/useFormat";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { PortalWidgetSize } from "../layout/portalLayout";
import { WidgetBox } from "./frame/WidgetBox";
import { useWidgetLook } from "./frame/widgetLook";

/** Digital clock; the larger sizes also show the date. */
export function ClockWidget({ size = "2x1" }: { size?: PortalWidgetSize }) {
  const { allowShimmer } = useVisualPolicy();
  const { ink, faintInk, accent, textShadow } = useWidgetLook();
  const { weekdayAndDay } = useFormat();
  // Hours, minutes and date are read from this one value, so around midnight the new date can't
  // appear beside the old time.
  const now = new Date(useNow());

  // Pads both parts to two digits on a 24-hour scale, in the device's time zone: five past nine
  // becomes "09" and "05".
  const [hours, minutes] = [now.getHours(), now.getMinutes()].map((part) => String(part).padStart(2, "0"));
  // The empty string for the smallest size both drops out of the label through `filter(Boolean)`
  // and keeps the date row from being rendered.
  const date = size === "1x1" ? "" : weekdayAndDay(now);
  const digits = [styles.digits, timeSizes[size], { color: ink }, textShadow];
  return (
    <WidgetBox
      size={size}
      label={[`${hours}:${minutes}`, date].filter(Boolean).join(", ")}
      style={styles.clock}
    >
      <View style={styles.time}>
        <Text style={digits}>{hours}</Text>
        <MovingView style={allowShimmer && motions.blink}>
          <Text style={[digits, { color: accent }]}>:</Text>
        </MovingView>
        <Text style={digits}>{minutes}</Text>
      </View>
      {date ? (
        <Text
          kind="label"
          lines={1}
          style={[styles.date, size === "2x2" && styles.largeDate, { color: faintInk }, textShadow]}
        >
          {date}
        </Text>
      ) : null}
    </WidgetBox>
  );
}

/**
 * Applied to the colon alone, so the digits stay still and legible.
 */
const motions = createMotions({
  blink: {
    from: { opacity: 1 },
    to: { opacity: 0.3 },
    duration: 500,
    easing: "ease-in-out",
    isEndless: true,
  },
});

/**
 * The keys are the widget sizes, because `timeSizes[size]` looks the style up directly.
 */
const timeSizes = StyleSheet.create({
  "1x1": { fontSize: 18, lineHeight: 24 },
  "2x1": { fontSize: 32, lineHeight: 38 },
  "2x2": { fontSize: 48, lineHeight: 56 },
});

/**
 * `tabular-nums` gives all digits the same width, so the centred time doesn't shift when a minute
 * passes.
 */
const styles = StyleSheet.create({
  clock: { padding: 12, alignItems: "center", justifyContent: "center", gap: 4 },
  time: { flexDirection: "row" },
  digits: { letterSpacing: 1, fontVariant: ["tabular-nums"] },
  date: { fontSize: 12, lineHeight: 16, textTransform: "capitalize" },
  largeDate: { fontSize: 14, lineHeight: 19 },
});
