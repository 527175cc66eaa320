/*
 * Draws a faint grid over its parent, hidden from screen readers and letting touches through to
 * what lies below.
 */
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

/**
 * Percentages keep the lines at tenths of the floor whatever its size. There are none at 0% and
 * 100%, where the floor's own border runs.
 */
const lines = ["10%", "20%", "30%", "40%", "50%", "60%", "70%", "80%", "90%"] as const;

/** Visual guide for aligning tables. They don't snap to it. */
export function FloorGrid() {
  const { colors } = useTheme();
  const color = { backgroundColor: colors.border };
  return (
    <View style={styles.grid} aria-hidden>
      {lines.map((place) => (
        <View key={`row ${place}`} style={[styles.row, color, { top: place }]} />
      ))}
      {lines.map((place) => (
        <View key={`column ${place}`} style={[styles.column, color, { left: place }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { ...StyleSheet.absoluteFill, opacity: 0.3, pointerEvents: "none" },
  row: { position: "absolute", left: 0, right: 0, height: 1 },
  column: { position: "absolute", top: 0, bottom: 0, width: 1 },
});
