import { NavigationContext } from "@react-navigation/native";
import { useContext, useSyncExternalStore } from "react";

/** Whether the surrounding screen is on top. Always true outside of screens. */
export function useIsSeen(): boolean {
  const screen = useContext(NavigationContext);
  const subscribe = (listener: () => void) => {
    const stops = [screen?.addListener("focus", listener), screen?.addListener("blur", listener)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  const isSeen = () => screen?.isFocused() ?? true;
  return useSyncExternalStore(subscribe, isSeen, isSeen);
}
