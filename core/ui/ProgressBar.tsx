import { StyleSheet, View } from "react-native";
import { useTheme } from "./useTheme";

interface Props {
  /** Accessible name. Omit it if a text next to it shows the progress. */
  label?: string;
  /** From 0 to 1. */
  progress: number;
  /** Defaults to the accent. */
  color?: string;
  /** Colour of the remaining part. */
  track?: string;
}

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
