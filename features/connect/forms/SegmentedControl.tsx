/*
 * Shows two options side by side as radio buttons and reports a press through `onChange`. It keeps
 * no state: the caller passes the chosen `value` back in, and that alone decides which option is
 * highlighted.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props<Value> {
  label: string;
  /**
   * Wider than `Value`, so it may match neither option; then none is highlighted.
   */
  value: string;
  options: [Value, Value];
  titleOf: (value: Value) => string;
  onChange: (value: Value) => void;
}

/**
 * Text color of an option that isn't chosen. It is fixed, so it doesn't follow the theme as the
 * accent does.
 */
const notChosen = "#7C2D12";

/** Segmented control with two options of equal width. */
export function SegmentedControl<Value extends string>({
  label,
  value,
  options,
  titleOf,
  onChange,
}: Props<Value>) {
  const { colors } = useTheme();
  return (
    <View role="radiogroup" aria-label={label} style={styles.ways}>
      {options.map((option) => {
        const isChosen = option === value;
        return (
          <Touchable
            key={option}
            role="radio"
            selected={isChosen}
            onPress={() => onChange(option)}
            style={[
              styles.way,
              { backgroundColor: colors.surface, borderColor: isChosen ? colors.accent : colors.border },
            ]}
          >
            <Text kind="strong" align="center" style={{ color: isChosen ? colors.accent : notChosen }}>
              {titleOf(option)}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: "row", gap: 10 },
  way: {
    flex: 1,
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 16,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
});
