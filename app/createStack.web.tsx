import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from "@react-navigation/native";
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from "@react-navigation/native-stack";
import { findFocus, moveFocusTo, revealFocus } from "core/navigation/focus";
import { handleGroupKeys } from "core/navigation/groupKeys";
import { type ReactNode, useEffect, useLayoutEffect, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { namePage } from "./namePage";

/**
 * Stack navigator for browsers, which have no native screens: screens are layered with absolute positions. Covered ones
 * keep their size, or their lists would lose their scroll position. The library's own web fallback adds a header and
 * animations that we don't use.
 */
function Stack(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    Record<string, () => void>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);
  useEffect(() => revealFocus(), []);
  useEffect(() => handleGroupKeys(), []);
  return render(
    <View style={styles.stack}>
      {state.routes.map(({ key }, index) => (
        <Place key={key} isOnTop={index === state.index} style={descriptors[key]?.options.contentStyle}>
          {descriptors[key]?.render()}
        </Place>
      ))}
    </View>,
  );
}

interface PlaceProps {
  isOnTop: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Restores keyboard focus when the user comes back to this screen. */
function Place({ isOnTop, style, children }: PlaceProps) {
  const place = useRef<View>(null);
  const lastFocus = useRef<Element>(null);
  useLayoutEffect(() => {
    if (!isOnTop) return;
    const screen = place.current as unknown as HTMLElement;
    moveFocusTo(screen, lastFocus.current);
    const stopNaming = namePage(screen);
    return () => {
      stopNaming();
      lastFocus.current = findFocus();
    };
  }, [isOnTop]);
  return (
    <View
      ref={place}
      role="main"
      tabIndex={-1}
      aria-hidden={!isOnTop}
      style={[StyleSheet.absoluteFill, styles.place, style]}
    >
      {children}
    </View>
  );
}

export const createStack: typeof createNativeStackNavigator = createNavigatorFactory(Stack);

const styles = StyleSheet.create({
  stack: { flex: 1 },
  // Focused for screen readers only, so the outline is hidden.
  place: { outlineWidth: 0, outlineStyle: "solid" },
});
