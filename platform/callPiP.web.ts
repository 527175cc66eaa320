import type { CallPiPService } from "./callPiP.types";

/** Not used in browsers: their picture-in-picture shows a video without controls, and closes with the tab. */
export const callPiPService: CallPiPService = {
  isSupported: async () => false,
  setCallActive() {},
  enterPiP: async () => false,
};
