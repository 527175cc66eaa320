import type { LucideIcon } from "lucide-react-native";
import { Chip } from "./Chip";
import { SideBySide } from "./SideBySide";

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
  return (
    <SideBySide gap={8} inset={inset}>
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
    </SideBySide>
  );
}
