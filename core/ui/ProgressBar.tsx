import { StyleSheet, View } from "react-native";
import { useTheme } from "./useTheme";

interface Props {
  /** Of what: screen readers say it. Left away where words beside it tell how far. */
  label?: string;
  /** From 0 to 1. */
  progress: number;
  /** The accent, unless it is said. */
  color?: string;
  /** Of the way that is still to go. */
  track?: string;
}

/** How far something has come. */
export function ProgressBar({ label, progress, color, track }: Props) {
  const { colors } = useTheme();
  const percent = Math.max(0, Math.min(progress, 1)) * 100;
  return (
    <View
      role="progressbar"
      aria-hidden={!label}
      aria-label={label}
      aria-valuenow={Math.round(percent)}
      style={[styles.bar, { backgroundColor: track ?? colors.border }]}
    >
      <View style={[styles.done, { width: `${percent}%`, backgroundColor: color ?? colors.accent }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 8, borderRadius: 4, overflow: "hidden" },
  done: { height: 8, borderRadius: 4 },
});
