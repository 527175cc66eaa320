import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, Switch, View } from "react-native";

interface Props {
  /** Which dish it is. */
  name: string;
  value: boolean;
  onChange: (value: boolean) => void;
  /** Stands above the switch. */
  title?: string;
  offColor?: string;
  busy?: boolean;
}

/** Browsers take the colour of a switch that is on from here, which React Native's types leave out. */
const browserColors = { activeThumbColor: "#FFFFFF" };

/** Whether guests can order a dish. */
export function AvailabilitySwitch({ name, value, onChange, title, offColor, busy }: Props) {
  const { colors } = useTheme();
  return (
    <Touchable
      role="switch"
      label={name}
      selected={value}
      busy={busy}
      onPress={() => onChange(!value)}
      style={styles.frame}
    >
      {title ? (
        <Text kind="caption" tone={value ? "secondary" : "danger"} align="center" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <View style={styles.switch} aria-hidden>
        <Switch
          value={value}
          trackColor={{ true: colors.success, false: offColor ?? colors.border }}
          thumbColor="#FFFFFF"
          {...browserColors}
          focusable={false}
        />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center", gap: 4 },
  title: { fontSize: 12, lineHeight: 15, maxWidth: 84 },
  switch: { pointerEvents: "none" },
});
