import { requireOptionalNativeModule } from "expo";
import { Platform } from "react-native";
import type { CallPiPService } from "./callPiP.types";
import { getPiPView } from "./pipView";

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

const iPhone: CallPiPService = {
  isSupported: async () => true,
  setCallActive() {}, // the view knows by itself
  async enterPiP() {
    const view = getPiPView();
    view?.start();
    return view !== undefined;
  },
  stopPiP: () => getPiPView()?.stop(),
};

export const callPiPService = Platform.OS === "ios" ? iPhone : android;
