/*
 * Shows the chosen option as a button and, while open, all options as chips below it. It keeps no
 * state: the parent owns both the value and whether the field is open.
 */
import { ChipRow } from "core/ui/ChipRow";
import { FieldButton } from "core/ui/FieldButton";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

interface Props {
  label: string;
  value: string;
  icon: LucideIcon;
  options: { value: string; title: string; icon?: LucideIcon }[];
  isOpen: boolean;
  onToggle: () => void;
  onChange: (value: string) => void;
}

/** Select field that expands its options below itself. */
export function ChoiceField({ label, value, icon, options, isOpen, onToggle, onChange }: Props) {
  // A value that matches no option is shown as it is, so the field isn't blank.
  const chosen = options.find((option) => option.value === value);
  return (
    <View style={styles.field}>
      <FieldButton label={label} text={chosen?.title ?? value} icon={icon} onPress={onToggle} />
      {isOpen ? <ChipRow solid options={options} value={value} onChange={onChange} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: 10 } });
