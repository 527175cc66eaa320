import { createContext, useContext } from "react";

interface ScreenPlace {
  /** How much of the screen lies behind the phone's own bar, and has to stay clear of content. */
  top: number;
  /** No other screen covers it. */
  isInFront: boolean;
}

/** Set around each screen of the stack. */
export const ScreenPlace = createContext<ScreenPlace>({ top: 0, isInFront: false });

export const useScreenPlace = (): ScreenPlace => useContext(ScreenPlace);
