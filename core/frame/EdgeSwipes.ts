import { createContext } from "react";
import type { GestureType } from "react-native-gesture-handler";

/** The swipes from the screen's edges, which the whole app listens to: what is swiped itself lets them go on beside it. */
export const EdgeSwipes = createContext<GestureType[]>([]);
