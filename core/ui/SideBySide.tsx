import { Children, type ReactNode, type RefObject, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";

interface Props {
  gap?: number;
  /** The space beside the row, into which it runs when it is scrolled. */
  inset?: number;
  /**
   * About how wide the items are, where all have one width. It is fitted so that the screen's edge cuts one in half: else a
   * row looks complete where the last one that shows is whole.
   */
  itemWidth?: number;
  /** Where one of them is chosen, or all do things of one kind: Tab stops there once, and arrows lead on. */
  role?: "radiogroup" | "toolbar";
  /** For whoever leads to a part of the row. */
  scroller?: RefObject<ScrollView | null>;
  /** Comes as soon as there is something to lead to. */
  onContentSizeChange?: () => void;
  children: ReactNode;
}

/** Cards, chips or pictures in one row that is scrolled sideways. */
export function SideBySide({ gap = 12, inset = 16, itemWidth, children, scroller, ...row }: Props) {
  const [width, setWidth] = useState(0);
  const fitted = itemWidth && fitWidth(itemWidth, gap, width - inset, Children.count(children));
  const items = fitted
    ? Children.map(children, (item) => <View style={{ width: fitted }}>{item}</View>)
    : children;
  return (
    <ScrollView
      {...row}
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { marginHorizontal: -inset }]}
      contentContainerStyle={[styles.items, { gap, paddingHorizontal: inset }]}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {items}
    </ScrollView>
  );
}

/** As many whole ones as there is room for, and half a one, unless there is room for all. */
function fitWidth(about: number, gap: number, room: number, count: number): number {
  if (count * (about + gap) <= room) return about;
  const whole = Math.max(1, Math.floor(room / (about + gap) - 0.5));
  return Math.max(about, (room - whole * gap) / (whole + 0.5));
}

const styles = StyleSheet.create({
  // Room for the cards' shadow, which moves nothing below.
  row: { flexGrow: 0, marginBottom: -6 },
  items: { paddingBottom: 6 },
});
