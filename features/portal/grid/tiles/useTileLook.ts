/*
 * Combines the stored icon style, the visual policy and the background from context, so that tiles
 * need not read them one by one.
 */
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useSetting } from "core/settings/useSetting";
import { useGround } from "../../home/background/ground";
import { getPortalIconChrome, getPortalLabelVisuals } from "./iconLook";

/** Styles of tiles for the selected icon style and the current background. */
export function useTileLook() {
  const portalIconStyle = useSetting("portalIconStyle");
  const reducedEffects = !useVisualPolicy().allowShimmer;
  const ground = useGround();
  return {
    portalIconStyle,
    reducedEffects,
    label: getPortalLabelVisuals(ground),
    // A function, because accent colour and highlight differ by tile while the rest is shared. It
    // is new on each render.
    getChrome: (accentColor: string, roleHighlight?: boolean) =>
      getPortalIconChrome({ accentColor, portalIconStyle, ground, reducedEffects, roleHighlight }),
  };
}
