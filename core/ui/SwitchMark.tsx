import { StyleSheet, Switch, View } from "react-native";
import type { SwitchMarkProps } from "./SwitchMark.types";

/** Shows an on or off state. The surrounding element handles presses and accessibility. */
export function SwitchMark({ value, on, off }: SwitchMarkProps) {
  return (
    <View style={styles.mark} aria-hidden>
      <Switch value={value} trackColor={{ true: on, false: off }} thumbColor="#FFFFFF" focusable={false} />
    </View>
  );
}

const styles = StyleSheet.create({ mark: { pointerEvents: "none" } });
