/*
 * Combines a text and a drawn switch into one pressable row. `SwitchMark` only displays the state,
 * while the surrounding `Touchable` takes the press and carries the switch role. The state belongs
 * to the parent: a press reports the opposite of `value`, and the mark moves once that comes back
 * as a prop.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { SwitchMark } from "./SwitchMark";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  title: string;
  detail?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Colours for backgrounds that don't follow the theme. */
  look?: { text: StyleProp<TextStyle>; on: string; off: string };
}

/** Toggle with a text. The whole row can be pressed. */
export function SwitchRow({ title, detail, value, onChange, disabled, look }: Props) {
  const { colors } = useTheme();
  // `look` replaces both track colours together, so they never mix with the theme's. Its text
  // style reaches the title only; the detail keeps its secondary tone.
  const { on, off } = look ?? { on: colors.accent, off: colors.border };
  return (
    <Touchable
      role="switch"
      selected={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text kind="strong" style={look?.text}>
          {title}
        </Text>
        {detail ? (
          <Text kind="caption" tone="secondary">
            {detail}
          </Text>
        ) : null}
      </View>
      <SwitchMark value={value} on={on} off={off} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, paddingVertical: 6, flexDirection: "row", alignItems: "center", gap: 14 },
  texts: { flex: 1, gap: 1 },
});
