import type { BackgroundType } from "core/settings/backgrounds";
import { createContext, useContext } from "react";

/** What is really drawn behind the portal: the settings may name a picture that isn't shown, or can't be loaded. */
export interface Ground {
  type: BackgroundType;
  /** Whether it takes light letters. */
  isDark: boolean;
}

export const GroundContext = createContext<Ground>({ type: "color", isDark: false });

/** For tiles, widgets and texts that stand on the portal's background, so that they can always be read. */
export function useGround(): Ground {
  return useContext(GroundContext);
}
