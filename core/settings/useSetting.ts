import { useSyncExternalStore } from "react";
import { getShown } from "./backgrounds";
import { type Settings, settings } from "./settings";

/** A single setting. The component re-renders only when this one changes. */
export function useSetting<Name extends keyof Settings>(name: Name): Settings[Name] {
  const get = () => settings.get()[name];
  return useSyncExternalStore(settings.subscribe, get, get);
}

/** The visible background of the portal or the chats: the fixed one, or the current slide. */
export const useBackground = (place: "portal" | "chat") => getShown(useSetting(place));
