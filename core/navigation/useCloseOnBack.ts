import { watchSystemBack } from "platform/systemBack";
import { useEffectEvent, useLayoutEffect } from "react";
import { openLayers } from "./openLayers";
import { useIsSeen } from "./useIsSeen";

/**
 * While something lies over the screen, the browser's way back, the phone's own and Escape close it first, and not the
 * screen. A `Layer` does so by itself; this is for what is drawn within a screen. Once another screen lies above, the way
 * back means that one.
 */
export function useCloseOnBack(isOpen: boolean, close: () => unknown, staysOnEscape = false): void {
  const closeNow = useEffectEvent(close);
  const isOnTop = useIsSeen() && isOpen;
  useLayoutEffect(() => {
    if (!isOnTop) return;
    const remove = openLayers.add({ close: () => closeNow(), staysOnEscape });
    const stopWatching = watchSystemBack(() => openLayers.closeTop());
    return () => {
      stopWatching();
      remove();
    };
  }, [isOnTop, staysOnEscape]);
}
