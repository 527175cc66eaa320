import type { LucideIcon } from "lucide-react-native";
import { useRef } from "react";
import { type ScrollView, View } from "react-native";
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

/** Filters side by side, of which one is chosen: it is in sight when the row comes up. */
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
