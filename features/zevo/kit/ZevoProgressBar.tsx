import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "./colors";
import { LightInk } from "./ZevoText";

interface Props {
  /** From 0 to 1. */
  progress: number;
  accent?: string;
}

export function ZevoProgressBar({ progress, accent = ZEVO_COLORS.gold }: Props) {
  const isOnDark = useContext(LightInk);
  const percent = Math.max(0, Math.min(progress, 1)) * 100;
  return (
    <View
      role="progressbar"
      aria-valuenow={Math.round(percent)}
      style={[styles.track, isOnDark && styles.lightTrack]}
    >
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: accent }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 9, borderRadius: 5, overflow: "hidden", backgroundColor: "rgba(42,24,16,0.12)" },
  lightTrack: { backgroundColor: "rgba(255,244,224,0.14)" },
  fill: { height: 9, borderRadius: 5 },
});
