import type { LucideIcon } from "lucide-react-native";
import { useRef } from "react";
import { type ScrollView, View } from "react-native";
import { Chip } from "./Chip";
import { SideBySide } from "./SideBySide";

interface Props<Value extends string> {
  options: readonly { value: Value; title: string; icon?: LucideIcon }[];
  value: Value;
  onChange: (value: Value) => void;
  /** Horizontal padding, which the row scrolls into. */
  inset?: number;
  /** Fills the selected one with the accent, or with another colour. */
  solid?: boolean | string;
}

/** Row of filters, one of which is selected. It initially scrolls to the selected one. */
export function ChipRow<Value extends string>({ options, value, onChange, inset = 16, solid }: Props<Value>) {
  const row = useRef<ScrollView>(null);
  const isPlaced = useRef(false);
  const showChosen = (left: number) => {
    if (!isPlaced.current) row.current?.scrollTo({ x: left - inset, animated: false });
    isPlaced.current = true;
  };
  return (
    <SideBySide gap={8} inset={inset} role="toolbar" scroller={row}>
      {options.map((option) => (
        <View
          key={option.value}
          onLayout={({ nativeEvent }) => option.value === value && showChosen(nativeEvent.layout.x)}
        >
          <Chip
            title={option.title}
            icon={option.icon}
            solid={solid}
            selected={option.value === value}
            onPress={() => onChange(option.value)}
          />
        </View>
      ))}
    </SideBySide>
  );
}
