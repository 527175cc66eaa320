import type { LucideIcon } from "lucide-react-native";
import { StyleSheet } from "react-native";
import { Chip } from "./Chip";
import { OptionGroup } from "./OptionGroup";

export interface ChipGroupProps<Value extends string> {
  label: string;
  /** Below the label. */
  hint?: string;
  options: readonly Value[];
  /** Label of a value; defaults to the value itself. */
  titleOf?: (value: Value) => string;
  icons?: Partial<Record<Value, LucideIcon>>;
  solid?: boolean;
}

interface Props<Value extends string> extends ChipGroupProps<Value> {
  role: "radio" | "checkbox";
  isChosen: (value: Value) => boolean;
  onPress: (value: Value) => void;
}

/** A few short values, all visible. Used by `RadioGroup` and `CheckGroup`. */
export function ChipGroup<Value extends string>(props: Props<Value>) {
  const { role, label, hint, options, titleOf = String, icons, solid, isChosen, onPress } = props;
  return (
    <OptionGroup
      label={label}
      hint={hint}
      role={role === "radio" ? "radiogroup" : "group"}
      style={styles.options}
    >
      {options.map((option) => (
        <Chip
          key={option}
          role={role}
          title={titleOf(option)}
          icon={icons?.[option]}
          selected={isChosen(option)}
          solid={solid}
          onPress={() => onPress(option)}
        />
      ))}
    </OptionGroup>
  );
}

const styles = StyleSheet.create({ options: { flexDirection: "row", flexWrap: "wrap" } });
