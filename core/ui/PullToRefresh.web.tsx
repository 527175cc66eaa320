/*
 * Wraps the scroll view in a container that measures each touch from start to end and refreshes
 * after a long enough pull down from the top. The scroll view reports its position through
 * `onScroll`, which decides whether a touch may count.
 */
import { useRef, useState } from "react";
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from "react-native";
import type { PullToRefreshProps } from "./PullToRefresh.types";
import { useTheme } from "./useTheme";

/**
 * Distance in pixels: a touch from 200 to 290 refreshes, one to 289 doesn't.
 */
const enough = 90;

/** Browsers have no pull-to-refresh for a part of the page, so it is implemented with touch events. */
export function PullToRefresh({ onRefresh, children }: PullToRefreshProps) {
  const { colors } = useTheme();
  const [isRefreshing, setRefreshing] = useState(false);
  const [isAtTop, setAtTop] = useState(true);
  const start = useRef<number>(undefined);

  const begin = (event: GestureResponderEvent) => {
    // `undefined` marks a touch that began further down the list and must not refresh, even if it
    // ends at the top.
    start.current = isAtTop ? readHeight(event) : undefined;
  };
  const end = (event: GestureResponderEvent) => {
    const from = start.current;
    // Cleared before the checks, so no later touch is measured from an old start.
    start.current = undefined;
    if (from === undefined || !isAtTop || isRefreshing || readHeight(event) - from < enough) return;
    setRefreshing(true);
    const finish = () => setRefreshing(false);
    onRefresh().then(finish, finish);
  };
  // Elastic scrolling can report negative offsets, which count as the top, too.
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setAtTop(nativeEvent.contentOffset.y <= 0);

  return (
    <View style={styles.fill} onTouchStart={begin} onTouchEnd={end}>
      {isRefreshing ? <ActivityIndicator style={styles.spinner} color={colors.accent} /> : null}
      {children({ onScroll: follow, scrollEventThrottle: 64 })}
    </View>
  );
}

/** In browsers only the single touches have coordinates. */
const readHeight = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.changedTouches[0]?.pageY ?? 0;

const styles = StyleSheet.create({ fill: { flex: 1 }, spinner: { paddingVertical: 12 } });
