import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useLargeFont } from "./useLargeFont";
import { useTheme } from "./useTheme";

interface Option<Value> {
  value: Value;
  /** Use either an emoji or an icon. */
  emoji?: string;
  icon?: LucideIcon;
  title: string;
  disabled?: boolean;
}

interface Props<Value> {
  label: string;
  value: Value;
  options: Option<Value>[];
  onChange: (value: Value) => void;
}

/** Two or three options side by side. With a very large font size they are stacked. */
export function ChoiceCards<Value extends string>({ label, value, options, onChange }: Props<Value>) {
  const { colors, inks, onAccent } = useTheme();
  const isRow = !useLargeFont();
  const isNarrow = isRow && options.length > 2;
  return (
    <View role="radiogroup" aria-label={label} style={styles.section}>
      <Text kind="heading">{label}</Text>
      <View style={[styles.options, isRow && styles.row]}>
        {options.map((option) => {
          const { emoji, icon: Icon } = option;
          const isChosen = option.value === value;
          const ink = isChosen ? onAccent : inks.primary;
          return (
            <Touchable
              key={option.value}
              role="radio"
              selected={isChosen}
              disabled={option.disabled}
              onPress={() => onChange(option.value)}
              style={[
                styles.option,
                isRow && styles.share,
                isNarrow && styles.narrow,
                {
                  backgroundColor: isChosen ? colors.accent : colors.surface,
                  borderColor: isChosen ? colors.accent : colors.border,
                },
              ]}
            >
              {emoji ? <Text kind="title">{emoji}</Text> : null}
              {Icon ? <Icon size={22} color={ink} /> : null}
              <Text kind={isNarrow ? "label" : "strong"} align="center" style={{ color: ink }}>
                {option.title}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  options: { gap: 10 },
  row: { flexDirection: "row" },
  share: { flex: 1 },
  option: { alignItems: "center", gap: 4, padding: 14, borderRadius: 18, borderWidth: 1 },
  narrow: { paddingHorizontal: 6 },
});
