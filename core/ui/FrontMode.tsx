import { useScreenPlace } from "core/frame/ScreenPlace";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { useEffect } from "react";
import { StatusBar } from "react-native";
import { useTheme } from "./useTheme";

type Mode = "light" | "dark";

const modes = createLiveValue<{ mode: Mode }[]>([]);

/** Reports whether the front screen is light or dark, for the status bar and dialogs. Rendered once by each screen. */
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

/** Mode of the front screen; undefined if it doesn't report one. */
export const useFrontMode = (): Mode | undefined => useLiveValue(modes, (all) => all.at(-1)?.mode);
