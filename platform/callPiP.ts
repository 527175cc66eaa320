import { requireOptionalNativeModule } from "expo";
import type { CallPiPService } from "./callPiP.types";

/** Our own native module in modules/small-window. On Android it shrinks the whole app. */
interface SmallWindow {
  isSupported(): boolean;
  setCallActive(isActive: boolean): void;
  enter(width: number, height: number): boolean;
}

/** Undefined on iPhones, where `VideoView` handles picture-in-picture itself. */
const smallWindow = requireOptionalNativeModule<SmallWindow>("SmallWindow");

export const callPiPService: CallPiPService = {
  isSupported: async () => smallWindow?.isSupported() ?? false,
  setCallActive: (isActive) => smallWindow?.setCallActive(isActive),
  enterPiP: async (width = 9, height = 16) => smallWindow?.enter(width, height) ?? false,
};
