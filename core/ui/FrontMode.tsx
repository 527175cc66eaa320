import { useScreenPlace } from "core/frame/ScreenPlace";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { useEffect } from "react";
import { StatusBar } from "react-native";
import { useTheme } from "./useTheme";

type Mode = "light" | "dark";

const modes = createLiveValue<{ mode: Mode }[]>([]);

/** Stands in a screen, and tells what lies above all screens whether this one is light or dark: the phone's own bar, dialogs. */
export function FrontMode() {
  const { dark } = useTheme();
  const { isInFront } = useScreenPlace();
  const mode = dark ? "dark" : "light";
  useEffect(() => {
    if (!isInFront) return;
    const own = { mode } as const;
    modes.set([...modes.get(), own]);
    return () => modes.set(modes.get().filter((other) => other !== own));
  }, [mode, isInFront]);
  return isInFront ? <StatusBar barStyle={dark ? "light-content" : "dark-content"} /> : null;
}

/** Of the screen in front; none while it doesn't say. */
export const useFrontMode = (): Mode | undefined => useLiveValue(modes, (all) => all.at(-1)?.mode);
