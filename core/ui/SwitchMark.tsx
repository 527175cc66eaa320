import { StyleSheet, Switch, View } from "react-native";

interface Props {
  value: boolean;
  /** The colours of its track. */
  on: string;
  off: string;
}

/** Browsers take the colour of a switch that is on from here, which React Native's types leave out. */
const browserColors = { activeThumbColor: "#FFFFFF" };

/** Shows whether something is on. What stands around it answers the finger, and says so to screen readers. */
export function SwitchMark({ value, on, off }: Props) {
  return (
    <View style={styles.mark} aria-hidden>
      <Switch
        value={value}
        trackColor={{ true: on, false: off }}
        thumbColor="#FFFFFF"
        {...browserColors}
        focusable={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({ mark: { pointerEvents: "none" } });
