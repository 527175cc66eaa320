import { watchSystemBack } from "platform/systemBack";
import { useEffectEvent, useLayoutEffect } from "react";
import { openLayers } from "./openLayers";

/**
 * While something lies over the screen, the browser's way back, the phone's own and Escape close it first, and not the
 * screen. A `Layer` does so by itself; this is for what is drawn within a screen.
 */
export function useCloseOnBack(isOpen: boolean, close: () => unknown, staysOnEscape = false): void {
  const closeNow = useEffectEvent(close);
  useLayoutEffect(() => {
    if (!isOpen) return;
    const remove = openLayers.add({ close: () => closeNow(), staysOnEscape });
    const stopWatching = watchSystemBack(() => openLayers.closeTop());
    return () => {
      stopWatching();
      remove();
    };
  }, [isOpen, staysOnEscape]);
}
