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
  /** Lie behind the right end of the row, until it is swiped to the left. */
  buttons: ReactNode;
  buttonsWidth: number;
  /** The space that the list leaves at both sides of its rows. */
  inset: number;
  /** Of the card that is swiped. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Only one row at a time shows its buttons. */
let opened: RefObject<ScrollView | null> | undefined;

/** A call for after one of the buttons has been pressed. */
export const closeSwipedRow = () => opened?.current?.scrollTo({ x: 0 });

/** A row of a list that scrolls sideways: so the finger is followed by the system itself, however busy the app is. */
export function SwipeRow({ buttons, buttonsWidth, inset, style, children }: Props) {
  const row = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width - 2 * inset);
  const lastOffset = useRef(0);

  const follow = (offset: number) => {
    const isOpening = offset > lastOffset.current; // one that closes comes past the half too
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
      pagingEnabled={Platform.OS === "web"} // where it means: stop at the row or at its buttons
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

/** Comes once no new row has appeared for a moment: while a list flies past, nobody can swipe what is in it. */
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
