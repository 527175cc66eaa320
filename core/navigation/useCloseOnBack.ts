import { NavigationRouteContext } from "@react-navigation/native";
import { watchSystemBack } from "platform/systemBack";
import { useContext, useEffectEvent, useLayoutEffect } from "react";
import { openLayers } from "./openLayers";
import { useIsSeen } from "./useIsSeen";

/**
 * Going back (browser, Android, Escape) closes this menu or panel before the screen. For things drawn within a screen;
 * a `Layer` does this by itself. Inactive while another screen is on top.
 */
export function useCloseOnBack(isOpen: boolean, close: () => unknown, staysOnEscape = false): void {
  const closeNow = useEffectEvent(close);
  const screen = useContext(NavigationRouteContext)?.key;
  const isOnTop = useIsSeen() && isOpen;
  useLayoutEffect(
    () => (isOpen ? openLayers.add({ close: () => closeNow(), staysOnEscape, screen }) : undefined),
    [isOpen, staysOnEscape, screen],
  );
  useLayoutEffect(() => (isOnTop ? watchSystemBack(() => openLayers.closeTop()) : undefined), [isOnTop]);
}
