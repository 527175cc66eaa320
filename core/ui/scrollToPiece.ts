import type { ScrollView, View } from "react-native";

/** React Native's types leave this out. */
interface Scroller extends ScrollView {
  getInnerViewRef: () => View | null;
}

/**
 * Brings a piece of a scrolling screen to its top, or to the `place` that follows from its own top and height. It is
 * measured at that moment: browsers tell `onLayout` of a piece that grows, and not of one that others have moved.
 */
export function scrollToPiece(
  scroller: ScrollView | null,
  piece: View | null,
  place = (top: number, _height: number) => top,
) {
  const content = (scroller as Scroller | null)?.getInnerViewRef();
  if (!content) return;
  piece?.measureLayout(content, (_left, top, _width, height) =>
    scroller?.scrollTo({ y: Math.max(0, place(top, height)), animated: true }),
  );
}
