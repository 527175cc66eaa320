/*
 * Renders a pressable switch, with an optional title above the mark. It keeps no state: a press
 * reports the opposite of `value`, and the mark moves when the parent passes the new value back.
 */
import { SwitchMark } from "core/ui/SwitchMark";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet } from "react-native";

interface Props {
  /** The dish's name, for screen readers. */
  name: string;
  value: boolean;
  /**
   * Receives the wanted value, not the present one: a press while `value` is true passes false.
   */
  onChange: (value: boolean) => void;
  /** Shown above the switch. */
  title?: string;
  /**
   * Colour of the mark when off; the theme's border colour if omitted.
   */
  offColor?: string;
  busy?: boolean;
}

/** Marks a dish as available or sold out. */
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
      <SwitchMark value={value} on={colors.success} off={offColor ?? colors.border} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center", gap: 4 },
  title: { fontSize: 12, lineHeight: 15, maxWidth: 84 },
});
