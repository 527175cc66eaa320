import { useScreenPlace } from "core/frame/ScreenPlace";
import { useEffect, useSyncExternalStore } from "react";
import { StatusBar } from "react-native";
import { useTheme } from "./useTheme";

type Mode = "light" | "dark";

let modes: { mode: Mode }[] = [];
const listeners = new Set<() => void>();

function change(next: typeof modes): void {
  modes = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const getMode = () => modes.at(-1)?.mode;

/** Stands in a screen, and tells what lies above all screens whether this one is light or dark: the phone's own bar, dialogs. */
export function FrontMode() {
  const { dark } = useTheme();
  const { isInFront } = useScreenPlace();
  const mode = dark ? "dark" : "light";
  useEffect(() => {
    if (!isInFront) return;
    const own = { mode } as const;
    change([...modes, own]);
    return () => change(modes.filter((other) => other !== own));
  }, [mode, isInFront]);
  return isInFront ? <StatusBar barStyle={dark ? "light-content" : "dark-content"} /> : null;
}

/** Of the screen in front; none while it doesn't say. */
export const useFrontMode = (): Mode | undefined => useSyncExternalStore(subscribe, getMode, getMode);
