import { Children, type ReactNode, type RefObject, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";

interface Props {
  gap?: number;
  /** Horizontal padding, which the row scrolls into. */
  inset?: number;
  /**
   * Approximate width, if all items have the same. It is adjusted so that the last visible item is cut off, which shows
   * that the row can be scrolled.
   */
  itemWidth?: number;
  /** For a choice, or a group of similar actions: it is a single tab stop, with arrow keys within. */
  role?: "radiogroup" | "toolbar";
  /** For scrolling by code. */
  scroller?: RefObject<ScrollView | null>;
  /** Called as soon as there is content to scroll to. */
  onContentSizeChange?: () => void;
  children: ReactNode;
}

/** Horizontally scrolling row of cards, chips or pictures. */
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

/** Fits a whole number of items plus a half one, unless all of them fit. */
function fitWidth(about: number, gap: number, room: number, count: number): number {
  if (count * (about + gap) <= room) return about;
  const whole = Math.max(1, Math.floor(room / (about + gap) - 0.5));
  return Math.max(about, (room - whole * gap) / (whole + 0.5));
}

const styles = StyleSheet.create({
  // Room for the shadow of the cards, without moving what follows.
  row: { flexGrow: 0, marginBottom: -6 },
  items: { paddingBottom: 6 },
});
