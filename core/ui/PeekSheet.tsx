import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronUp from "lucide-react-native/icons/chevron-up";
import { type ReactNode, useEffect, useRef, useState } from "react";
import {
  Animated,
  type GestureResponderEvent,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import { column } from "./column";
import { Reachable } from "./Reachable";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  title: string;
  /** Heights at which it snaps, as shares of the screen's height, lowest first. */
  stops: readonly [number, ...number[]];
  /** Index of the current height. */
  stop: number;
  onStop: (stop: number) => void;
  /** Called with the height of the content below the screen's edge, to be added to its scroll padding. */
  children: (hidden: number) => ReactNode;
}

const useNativeDriver = Platform.OS !== "web";

/** Non-modal bottom sheet that the user can drag to several heights. */
export function PeekSheet({ title, stops, stop, onStop, children }: Props) {
  const { colors, brand } = useTheme();
  const { height } = useWindowDimensions();
  const highest = height * (stops.at(-1) ?? 1);
  const dropAt = (index: number) => highest - height * (stops[index] ?? 0);
  const rest = dropAt(stop);
  const [drop] = useState(() => new Animated.Value(rest));
  const [isHeld, setHeld] = useState(false);
  const isLow = stop === 0;
  useCloseOnBack(!isLow, () => onStop(0));

  const settle = (toValue: number) =>
    Animated.spring(drop, { toValue, damping: 30, stiffness: 300, useNativeDriver }).start();
  const latest = useRef(settle);
  useEffect(() => latest.current(rest), [rest]);

  const begin = useRef(0);
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    drop.setValue(Math.max(0, Math.min(highest, rest + nativeEvent.pageY - begin.current)));
  const letGo = ({ nativeEvent }: GestureResponderEvent) => {
    setHeld(false);
    const moved = nativeEvent.pageY - begin.current;
    const distances = stops.map((_stop, index) => Math.abs(dropAt(index) - rest - moved));
    const nearest = distances.indexOf(Math.min(...distances));
    // A short drag is enough for the next height.
    const next = nearest === stop && Math.abs(moved) > 40 ? stop - Math.sign(moved) : nearest;
    if (next === stop || stops[next] === undefined) settle(rest);
    else onStop(next);
  };

  const Chevron = isLow ? ChevronUp : ChevronDown;
  return (
    <View style={styles.place}>
      {/* Otherwise a web page below would swallow the mouse events. */}
      {isHeld ? <View style={StyleSheet.absoluteFill} /> : null}
      <Animated.View
        style={[
          styles.sheet,
          brand.shadows.medium,
          { height: highest, backgroundColor: colors.background, transform: [{ translateY: drop }] },
        ]}
      >
        <View
          style={styles.head}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={({ nativeEvent }) => {
            begin.current = nativeEvent.pageY;
            setHeld(true);
          }}
          onResponderMove={follow}
          onResponderRelease={letGo}
          onResponderTerminate={letGo}
        >
          <View style={[styles.grip, { backgroundColor: colors.border }]} />
          <Text kind="strong" lines={1} style={styles.title}>
            {title}
          </Text>
          <Touchable
            label={title}
            expanded={!isLow}
            onPress={() => onStop(isLow ? 1 : 0)}
            style={styles.toggle}
          >
            <Chevron size={22} color={colors.textSecondary} />
          </Touchable>
        </View>
        <Reachable isReachable={!isLow} style={styles.content}>
          {children(rest)}
        </Reachable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    pointerEvents: "box-none",
    // With "hidden", browsers would scroll focused content into view, and the whole screen with it.
    overflow: Platform.OS === "web" ? ("clip" as "hidden") : "hidden",
  },
  sheet: {
    position: "absolute",
    bottom: 0,
    ...column,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  head: {
    height: 56,
    paddingLeft: 20,
    paddingRight: 8,
    flexDirection: "row",
    alignItems: "center",
    cursor: "pointer",
  },
  grip: { position: "absolute", top: 6, left: "50%", marginLeft: -20, width: 40, height: 4, borderRadius: 2 },
  title: { flex: 1 },
  toggle: { alignItems: "center", justifyContent: "center" },
  content: { flex: 1 },
});
