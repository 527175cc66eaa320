import { useSyncExternalStore } from "react";
import { type Settings, settings } from "./settings";

/** One setting, for pieces that stand on a screen many times: others may change without drawing them again. */
export function useSetting<Name extends keyof Settings>(name: Name): Settings[Name] {
  const get = () => settings.get()[name];
  return useSyncExternalStore(settings.subscribe, get, get);
}
