import { navigationRef, open } from "core/navigation/open";
import { buildValue } from "platform/buildValues";

const controls = {
  open,
  /** The name of the screen on top, once there is one. */
  current: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined),
};

declare global {
  /** Lets tests and `npm run look` open any screen. Only a server with test controls makes the app offer it. */
  var selvara: typeof controls;
}

if (buildValue("TEST_CONTROLS") === "1") globalThis.selvara = controls;
