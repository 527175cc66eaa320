/*
 * Draws a labelled group of options as radio buttons that share one row in equal widths. It keeps
 * no state: the chosen option is found by comparing values on each render. A press reports the
 * option's value through `onChange`, and the highlight moves once the parent passes that value
 * back.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Option<Value> {
  /**
   * Also serves as the React key, so it must be unique within the options.
   */
  value: Value;
  emoji: string;
  title: string;
  disabled?: boolean;
}

interface Props<Value> {
  label: string;
  /**
   * If it matches none of the options, no button is highlighted.
   */
  value: Value;
  options: Option<Value>[];
  onChange: (value: Value) => void;
}

/** One of two ways, side by side. */
export function ChoicePair<Value extends string>({ label, value, options, onChange }: Props<Value>) {
  const { colors, onAccent } = useTheme();
  return (
    <View role="radiogroup" aria-label={label} style={styles.section}>
      <Text kind="heading">{label}</Text>
      <View style={styles.options}>
        {options.map((option) => {
          const isChosen = option.value === value;
          return (
            <Touchable
              key={option.value}
              label={option.title}
              role="radio"
              selected={isChosen}
              disabled={option.disabled}
              onPress={() => onChange(option.value)}
              style={[
                styles.option,
                {
                  backgroundColor: isChosen ? colors.accent : colors.surface,
                  borderColor: isChosen ? colors.accent : colors.border,
                },
              ]}
            >
              <Text kind="title">{option.emoji}</Text>
              <Text kind="strong" align="center" style={isChosen && { color: onAccent }}>
                {option.title}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The border is 1 wide whether chosen or not and just changes colour, so choosing an option
 * doesn't shift the layout.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  options: { flexDirection: "row", gap: 10 },
  option: { flex: 1, alignItems: "center", gap: 4, padding: 14, borderRadius: 18, borderWidth: 1 },
});
