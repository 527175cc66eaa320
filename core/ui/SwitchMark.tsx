import { StyleSheet, Switch, View } from "react-native";
import type { SwitchMarkProps } from "./SwitchMark.types";

/** Shows whether something is on. What stands around it answers the finger, and says so to screen readers. */
export function SwitchMark({ value, on, off }: SwitchMarkProps) {
  return (
    <View style={styles.mark} aria-hidden>
      <Switch value={value} trackColor={{ true: on, false: off }} thumbColor="#FFFFFF" focusable={false} />
    </View>
  );
}

const styles = StyleSheet.create({ mark: { pointerEvents: "none" } });
