import { createContext, useContext } from "react";

interface ScreenPlace {
  /** Height of the system's status bar. A screen's background lies behind it, its content doesn't. */
  top: number;
  /** The screen starts below the status bar, so its background has to extend upwards. */
  isBelowBar: boolean;
  /** No other screen covers this one. */
  isInFront: boolean;
}

/** Provided around each screen of the navigation stack. */
export const ScreenPlace = createContext<ScreenPlace>({ top: 0, isBelowBar: false, isInFront: false });

export const useScreenPlace = (): ScreenPlace => useContext(ScreenPlace);
