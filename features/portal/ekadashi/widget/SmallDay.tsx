/*
 * Draws one day as a circle with its number. A day with events also gets a marker dot, a second
 * dot if there are several, and an invisible press layer that hands all its events to onOpen.
 */
import { useFormat } from "core/language/useFormat";
import { goldLook } from "core/theme/goldLook";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { useWidgetLook } from "../../widgets/frame/widgetLook";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";
import { getCalendarEventBackgroundColor, getCalendarEventMarkerColor } from "../eventLook";

interface Props {
  day: number;
  /**
   * Diameter of the circle. SmallMonth passes the row height less 1, but at most 21, so six weeks
   * in a height of 95 give about 14.8.
   */
  size: number;
  isToday: boolean;
  /** The first one determines the colours. */
  events: EkadashiCalendarEvent[];
  /**
   * Without it, a press on a day with events does nothing.
   */
  onOpen?: (events: EkadashiCalendarEvent[]) => void;
}

export function SmallDay({ day, size, isToday, events, onOpen }: Props) {
  const { dayAndMonth } = useFormat();
  const { name, ink, textShadow } = useWidgetLook();
  // Undefined on a day without events, which leaves out the event colours, the dots and the press
  // layer.
  const [leading] = events;
  const marker = leading && getCalendarEventMarkerColor(leading);
  // Today's fill takes precedence over the event's background and border. An event today is still
  // recognisable by its dot.
  const look = isToday
    ? { backgroundColor: name === "gold" ? goldLook.rim : "#FF9933" }
    : leading && {
        backgroundColor: getCalendarEventBackgroundColor(leading),
        borderColor: marker,
        borderWidth: 1,
      };
  const letter = isToday ? { color: inkOnBright } : [{ color: ink }, textShadow];
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, look]}>
      <Text kind="label" style={[{ fontSize: 11, lineHeight: 13 }, letter]}>
        {day}
      </Text>
      {leading ? (
        <>
          <View style={[styles.dot, { backgroundColor: marker }]} />
          {events.length > 1 ? <View style={styles.more} /> : null}
          <Touchable
            label={[dayAndMonth(leading.date), ...events.map(({ title }) => title)].join(", ")}
            onPress={() => onOpen?.(events)}
            style={styles.press}
          />
        </>
      ) : null}
    </View>
  );
}

/**
 * The press layer extends the small circle by 9 on each side, up to 39 for a circle of 21. It
 * therefore overlaps neighbouring cells, and SmallMonth lets touches pass through those without
 * events.
 */
const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center" },
  dot: { position: "absolute", bottom: -1, width: 4, height: 4, borderRadius: 2 },
  // A dot, because a number would be too small to read; the sheet shows all events.
  more: {
    position: "absolute",
    top: -2,
    right: -2,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: "#111827",
  },
  press: { position: "absolute", inset: -9, minWidth: 0, minHeight: 0 },
});
