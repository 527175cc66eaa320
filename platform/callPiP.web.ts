import type { CallPiPService } from "./callPiP.types";

/** A browser's small window holds a video without its buttons, and closes with the tab. */
export const callPiPService: CallPiPService = {
  isSupported: async () => false,
  setCallActive() {},
  enterPiP: async () => false,
};
