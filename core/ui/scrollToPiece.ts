import type { ScrollView, View } from "react-native";

/** Missing in React Native's types. */
interface Scroller extends ScrollView {
  getInnerViewRef: () => View | null;
}

/**
 * Scrolls an element to the top, or to the offset that `place` computes from its position and height. It is measured on
 * each call: in browsers `onLayout` doesn't fire when an element is moved by others.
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
