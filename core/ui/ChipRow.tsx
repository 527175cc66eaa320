import type { LucideIcon } from "lucide-react-native";
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Chip } from "./Chip";
import { useMouseDrag } from "./useMouseDrag";

interface Props<Value extends string> {
  options: readonly { value: Value; title: string; icon?: LucideIcon }[];
  value: Value;
  onChange: (value: Value) => void;
  /** The space beside the row, into which it runs when it is scrolled. */
  inset?: number;
  /** Fills the chosen one with the accent. */
  solid?: boolean | string;
}

/** Filters side by side, of which one is chosen. */
export function ChipRow<Value extends string>({ options, value, onChange, inset = 16, solid }: Props<Value>) {
  const row = useRef<ScrollView>(null);
  useMouseDrag(row);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { marginHorizontal: -inset }]}
      contentContainerStyle={[styles.chips, { paddingHorizontal: inset }]}
      keyboardShouldPersistTaps="handled"
    >
      {options.map((option) => (
        <Chip
          key={option.value}
          title={option.title}
          icon={option.icon}
          solid={solid}
          selected={option.value === value}
          onPress={() => onChange(option.value)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { flexGrow: 0 }, chips: { gap: 8 } });
