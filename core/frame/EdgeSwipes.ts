import { createContext } from "react";
import type { GestureType } from "react-native-gesture-handler";

/**
 * Gestures that start at the screen's edges, handled by the whole app. A swipeable component must allow them to run
 * simultaneously.
 */
export const EdgeSwipes = createContext<GestureType[]>([]);
