import { navigationRef, open } from "core/navigation/open";
import { buildValue } from "platform/buildValues";

const controls = {
  open,
  /** The name of the screen on top, once it can be used: the first one is drawn beneath the splash. */
  current: () =>
    navigationRef.isReady() && !document.querySelector("#splash:not([hidden])")
      ? navigationRef.getCurrentRoute()?.name
      : undefined,
};

declare global {
  /** Lets tests and `npm run look` open any screen. Only a server with test controls makes the app offer it. */
  var selvara: typeof controls;
}

if (buildValue("TEST_CONTROLS") === "1") globalThis.selvara = controls;
