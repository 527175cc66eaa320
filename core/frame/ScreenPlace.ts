import { createContext, useContext } from "react";

interface ScreenPlace {
  /** The height of the phone's own bar, behind which a screen's ground lies, but none of its content. */
  top: number;
  /** The screen begins below that bar, and its ground has to reach up. */
  isBelowBar: boolean;
  /** No other screen covers it. */
  isInFront: boolean;
}

/** Set around each screen of the stack. */
export const ScreenPlace = createContext<ScreenPlace>({ top: 0, isBelowBar: false, isInFront: false });

export const useScreenPlace = (): ScreenPlace => useContext(ScreenPlace);
