import { StyleSheet, View } from "react-native";
import { Chip } from "./Chip";
import { Text } from "./Text";

interface Props<Value extends string> {
  label: string;
  /** Stands below the label. */
  hint?: string;
  /** In the order in which they were chosen. */
  values: readonly string[];
  options: readonly Value[];
  onChange: (values: string[]) => void;
  titleOf: (value: Value) => string;
  /** How many can be chosen; the first ones stay. */
  most?: number;
  solid?: boolean;
}

/** Some of a few short values, all in sight. */
export function CheckGroup<Value extends string>(props: Props<Value>) {
  const { label, hint, values, options, onChange, titleOf, most, solid } = props;
  const toggle = (value: Value) => {
    const others = values.filter((other) => other !== value);
    onChange((others.length < values.length ? others : [...values, value]).slice(0, most));
  };
  return (
    <View role="group" aria-label={label} style={styles.group}>
      <Text kind="label">{label}</Text>
      {hint ? (
        <Text kind="caption" tone="secondary">
          {hint}
        </Text>
      ) : null}
      <View style={styles.options}>
        {options.map((option) => (
          <Chip
            key={option}
            role="checkbox"
            title={titleOf(option)}
            selected={values.includes(option)}
            solid={solid}
            onPress={() => toggle(option)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  options: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
