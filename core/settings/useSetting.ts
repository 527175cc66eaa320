import { useSyncExternalStore } from "react";
import { getShown } from "./backgrounds";
import { type Settings, settings } from "./settings";

/** One setting. Others may change, and slides pass, without drawing again what reads this one. */
export function useSetting<Name extends keyof Settings>(name: Name): Settings[Name] {
  const get = () => settings.get()[name];
  return useSyncExternalStore(settings.subscribe, get, get);
}

/** What lies behind the portal or the chats now: the fixed background, or a slide. */
export const useBackground = (place: "portal" | "chat") => getShown(useSetting(place));
