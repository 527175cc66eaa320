import { type ReactNode, type RefObject, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useMouseDrag } from "./useMouseDrag";

interface Props {
  gap?: number;
  /** The space beside the row, into which it runs when it is scrolled. */
  inset?: number;
  /** For whoever leads to a part of the row. */
  scroller?: RefObject<ScrollView | null>;
  children: ReactNode;
}

/** Cards, chips or pictures in one row that is scrolled sideways. */
export function SideBySide({ gap = 12, inset = 16, scroller, children }: Props) {
  const own = useRef<ScrollView>(null);
  const row = scroller ?? own;
  useMouseDrag(row);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { marginHorizontal: -inset }]}
      contentContainerStyle={[styles.items, { gap, paddingHorizontal: inset }]}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Room for the cards' shadow, which moves nothing below.
  row: { flexGrow: 0, marginBottom: -6 },
  items: { paddingBottom: 6 },
});
