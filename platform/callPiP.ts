import { requireOptionalNativeModule } from "expo";
import { Platform } from "react-native";
import type { CallPiPService } from "./callPiP.types";

/** Ours, in modules/small-window: Android makes the whole app small. */
interface SmallWindow {
  isSupported(): boolean;
  setCallActive(isActive: boolean): void;
  enter(width: number, height: number): boolean;
}

const smallWindow = requireOptionalNativeModule<SmallWindow>("SmallWindow");

const android: CallPiPService = {
  isSupported: async () => smallWindow?.isSupported() ?? false,
  setCallActive: (isActive) => smallWindow?.setCallActive(isActive),
  enterPiP: async (width = 9, height = 16) => smallWindow?.enter(width, height) ?? false,
  stopPiP() {}, // the person closes the window, or returns to the app
};

interface PiPView {
  start: () => void;
  stop: () => void;
}

let view: PiPView | undefined;

/** On an iPhone a single video leaves the app. Gives back how to take it away. */
export function offerPiPView(offered: PiPView): () => void {
  view = offered;
  return () => {
    if (view === offered) view = undefined;
  };
}

const iPhone: CallPiPService = {
  isSupported: async () => true,
  setCallActive() {}, // the view knows by itself
  async enterPiP() {
    view?.start();
    return view !== undefined;
  },
  stopPiP: () => view?.stop(),
};

export const callPiPService = Platform.OS === "ios" ? iPhone : android;
