import { requireOptionalNativeModule } from "expo";
import type { CallPiPService } from "./callPiP.types";

/** Ours, in modules/small-window: Android makes the whole app small. */
interface SmallWindow {
  isSupported(): boolean;
  setCallActive(isActive: boolean): void;
  enter(width: number, height: number): boolean;
}

/** None on iPhones, where the video itself becomes small when the app is left (platform/VideoView.tsx). */
const smallWindow = requireOptionalNativeModule<SmallWindow>("SmallWindow");

export const callPiPService: CallPiPService = {
  isSupported: async () => smallWindow?.isSupported() ?? false,
  setCallActive: (isActive) => smallWindow?.setCallActive(isActive),
  enterPiP: async (width = 9, height = 16) => smallWindow?.enter(width, height) ?? false,
};
