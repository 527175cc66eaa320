/*
 * Draws the cells of the month grid: a day with its number, event colours and count, or an empty
 * placeholder. A day's look is built in layers, with selection on the outer ring and today or the
 * first event on the inner circle, so that a day can show both. Pressing a cell hands its day
 * string back to the parent, which owns the selection.
 */
import { useFormat } from "core/language/useFormat";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";
import { getCalendarEventBackgroundColor, getCalendarEventMarkerColor } from "../eventLook";

interface Props {
  /** "2027-01-05" */
  day: string;
  /**
   * Fills the circle with the accent colour and takes precedence over the background and border of
   * an event.
   */
  isToday: boolean;
  /**
   * Colours the ring's border, which is otherwise transparent but equally wide, so selecting a day
   * doesn't shift its contents.
   */
  isSelected: boolean;
  /** The first one determines the colours. */
  events: EkadashiCalendarEvent[];
  onSelect: (day: string) => void;
}

export function DayCell({ day, isToday, isSelected, events, onSelect }: Props) {
  const { dayAndMonth } = useFormat();
  const { colors, onAccent } = useTheme();
  // Undefined on a day without events, which then keeps the plain surface and shows no dot.
  const [leading] = events;
  const marker = leading && getCalendarEventMarkerColor(leading);
  // Today gives up the event's background and border, but the dot below still uses the event's
  // colour.
  const look = isToday
    ? { backgroundColor: colors.accent }
    : leading && {
        backgroundColor: getCalendarEventBackgroundColor(leading),
        borderColor: marker,
        borderWidth: 1,
      };
  // The label reads out the date and all titles, since colours and the count say nothing to a
  // screen reader. The number is cut from the day string: "2027-01-05" gives "05", then 5. The
  // badge appears from two events on and shows the total, including the leading one.
  return (
    <Touchable
      label={[dayAndMonth(day), ...events.map(({ title }) => title)].join(", ")}
      selected={isSelected}
      onPress={() => onSelect(day)}
      style={styles.cell}
    >
      <MaxFontScale value={1.2}>
        <View style={[styles.ring, isSelected && { borderColor: colors.accent }]}>
          <View style={[styles.circle, { backgroundColor: colors.surface }, look]}>
            <Text kind="strong" style={isToday && { color: onAccent }}>
              {Number(day.slice(-2))}
            </Text>
            {leading ? <View style={[styles.dot, { backgroundColor: marker }]} /> : null}
          </View>
          {events.length > 1 ? (
            <View style={[styles.badge, { backgroundColor: colors.accent }]}>
              <Text style={[styles.count, { color: onAccent }]}>{events.length}</Text>
            </View>
          ) : null}
        </View>
      </MaxFontScale>
    </Touchable>
  );
}

/** Placeholder before the first day of a month. */
export function BlankCell() {
  // Uses the same cell, ring and circle styles as a real day, so blanks take up equal space and
  // the 1st lands under its weekday.
  const { colors } = useTheme();
  return (
    <View style={styles.cell}>
      <View style={styles.ring}>
        <View style={[styles.circle, { backgroundColor: colors.surface }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { minWidth: 0, paddingVertical: 3, alignItems: "center" },
  // As wide as the column allows.
  ring: {
    width: "100%",
    maxWidth: 60,
    aspectRatio: 1,
    padding: 1,
    borderRadius: 30,
    borderWidth: 2,
    borderColor: "transparent",
  },
  circle: { flex: 1, borderRadius: 28, alignItems: "center", justifyContent: "center" },
  dot: { position: "absolute", bottom: 4, width: 6, height: 6, borderRadius: 3 },
  badge: { position: "absolute", top: -4, right: -3, width: 18, height: 18, borderRadius: 9 },
  count: { fontSize: 11, lineHeight: 18, fontWeight: "700", textAlign: "center" },
});
