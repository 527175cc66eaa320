import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { Chip } from "./Chip";
import { Text } from "./Text";

interface Props<Value extends string> {
  label: string;
  value: string;
  options: readonly Value[];
  onChange: (value: Value) => void;
  /** What people read for a value; the value itself unless given. */
  titleOf?: (value: Value) => string;
  icons?: Partial<Record<Value, LucideIcon>>;
  solid?: boolean;
}

/** One of a few short values, all in sight. */
export function RadioGroup<Value extends string>(props: Props<Value>) {
  const { label, value, options, onChange, titleOf = String, icons, solid } = props;
  return (
    <View role="radiogroup" aria-label={label} style={styles.group}>
      <Text kind="label">{label}</Text>
      <View style={styles.options}>
        {options.map((option) => (
          <Chip
            key={option}
            role="radio"
            title={titleOf(option)}
            icon={icons?.[option]}
            selected={option === value}
            solid={solid}
            onPress={() => onChange(option)}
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
