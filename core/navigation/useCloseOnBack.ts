import { watchSystemBack } from "platform/systemBack";
import { useEffectEvent, useLayoutEffect } from "react";
import { openLayers } from "./openLayers";
import { useIsSeen } from "./useIsSeen";

/**
 * Going back (browser, Android, Escape) closes this menu or panel before the screen. For things drawn within a screen;
 * a `Layer` does this by itself. Inactive while another screen is on top.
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
