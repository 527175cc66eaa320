/*
 * Draws four circles joined by lines, for check-in, step, completion and reflection. Each is
 * judged from the day's own fields, without assuming that they're finished in order, and the first
 * one that isn't done gets the accent colour as the next.
 */
import { useTheme } from "core/ui/useTheme";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Footprints from "lucide-react-native/icons/footprints";
import NotebookPen from "lucide-react-native/icons/notebook-pen";
import Smile from "lucide-react-native/icons/smile";
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import type { PathToday } from "../pathRecords";

/**
 * Progress through the four actions of a day. Hidden from screen readers, because the button below names the next one.
 */
export function DayTrail({ day }: { day: PathToday }) {
  const { colors, inks, onAccent } = useTheme();
  const moves = [
    { icon: Smile, isDone: day.hasCheckin },
    { icon: Footprints, isDone: Boolean(day.step) },
    { icon: CircleCheck, isDone: day.step?.status === "completed" },
    { icon: NotebookPen, isDone: day.hasReflection },
  ];
  // Index of the first gap, or -1 when all four are done, so that none is marked as next. With a
  // step but no check-in the flags are false, true, false, false: the circle at 0 is next although
  // the one at 1 is already filled.
  const next = moves.findIndex(({ isDone }) => !isDone);
  return (
    <View aria-hidden style={styles.trail}>
      {moves.map(({ icon: Icon, isDone }, index) => (
        <Fragment key={Icon.displayName ?? index}>
          {index > 0 ? (
            <View style={[styles.way, { backgroundColor: isDone ? colors.accent : colors.border }]} />
          ) : null}
          <View
            style={[
              styles.move,
              { backgroundColor: isDone ? colors.accent : colors.surface, borderColor: colors.border },
              (isDone || index === next) && { borderColor: colors.accent },
            ]}
          >
            <Icon size={20} color={isDone ? onAccent : index === next ? inks.accent : inks.secondary} />
          </View>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * The radius is half of 42, which makes the box a circle; the lines share the width that is left.
 */
const styles = StyleSheet.create({
  trail: { flexDirection: "row", alignItems: "center" },
  move: {
    width: 42,
    height: 42,
    borderRadius: 21,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
  way: { flex: 1, height: 3 },
});
