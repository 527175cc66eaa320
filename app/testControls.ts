import { navigationRef, open } from "core/navigation/open";
import { buildValue } from "platform/buildValues";

const controls = {
  open,
  /** Name of the top screen once it can be used: the first one is rendered beneath the splash. */
  current: () =>
    navigationRef.isReady() && !document.querySelector("#splash:not([hidden])")
      ? navigationRef.getCurrentRoute()?.name
      : undefined,
};

declare global {
  /** Lets tests and `npm run look` open any screen. Needs the setting TEST_CONTROLS=1. */
  var selvara: typeof controls;
}

if (buildValue("TEST_CONTROLS") === "1") globalThis.selvara = controls;
