import { type ReactNode, type RefObject, startTransition, useEffect, useRef, useState } from "react";
import {
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";

interface Props {
  /** Shown when the row is swiped to the left. */
  buttons: ReactNode;
  buttonsWidth: number;
  /** Horizontal padding of the list. */
  inset: number;
  /** Style of the row's card. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The row whose buttons are visible; only one at a time. */
let opened: RefObject<ScrollView | null> | undefined;

/** Call it after one of the buttons was pressed. */
export const closeSwipedRow = () => opened?.current?.scrollTo({ x: 0 });

/**
 * List row with actions behind it. It is a horizontal scroll view, so the gesture stays smooth even if the JavaScript
 * thread is busy.
 */
export function SwipeRow({ buttons, buttonsWidth, inset, style, children }: Props) {
  const row = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width - 2 * inset);
  const lastOffset = useRef(0);

  const follow = (offset: number) => {
    const isOpening = offset > lastOffset.current; // a closing row passes this offset, too
    lastOffset.current = offset;
    if (!isOpening || offset < buttonsWidth / 2 || opened === row) return;
    closeSwipedRow();
    opened = row;
  };
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      decelerationRate="fast"
      snapToOffsets={[0, buttonsWidth]}
      pagingEnabled={Platform.OS === "web"} // in browsers this makes it snap to the row or its buttons
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <View style={[style, { width }]}>{children}</View>
      <View style={[styles.buttons, { width: buttonsWidth }]}>
        <AtRest>{buttons}</AtRest>
      </View>
    </ScrollView>
  );
}

const waiting = new Set<() => void>();
let rest: ReturnType<typeof setTimeout> | undefined;

/** Renders the buttons only after no new row has appeared for a moment, to keep fast scrolling cheap. */
function AtRest({ children }: { children: ReactNode }) {
  const [isThere, setThere] = useState(false);
  useEffect(() => {
    const show = () => setThere(true);
    waiting.add(show);
    clearTimeout(rest);
    rest = setTimeout(() => startTransition(showAll), 200);
    return () => void waiting.delete(show);
  }, []);
  return isThere ? children : null;
}

function showAll() {
  for (const show of waiting) show();
  waiting.clear();
}

const styles = StyleSheet.create({ buttons: { flexGrow: 1, flexDirection: "row" } });
