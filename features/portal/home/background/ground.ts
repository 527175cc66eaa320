import type { BackgroundType } from "core/settings/backgrounds";
import { createContext, useContext } from "react";

/** The background that is actually shown: it differs from the settings if a picture can't be loaded. */
export interface Ground {
  type: BackgroundType;
  /** Whether it needs light text. */
  isDark: boolean;
}

export const GroundContext = createContext<Ground>({ type: "color", isDark: false });

/** Lets tiles, widgets and texts adapt their colours to the portal's background. */
export function useGround(): Ground {
  return useContext(GroundContext);
}
