import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useSetting } from "core/settings/useSetting";
import { useGround } from "../../home/background/ground";
import { getPortalIconChrome, getPortalLabelVisuals } from "./iconLook";

/** How tiles look in the style that the person has chosen, on what lies behind them. */
export function useTileLook() {
  const portalIconStyle = useSetting("portalIconStyle");
  const reducedEffects = !useVisualPolicy().allowShimmer;
  const ground = useGround();
  return {
    portalIconStyle,
    reducedEffects,
    label: getPortalLabelVisuals(ground),
    getChrome: (accentColor: string, roleHighlight?: boolean) =>
      getPortalIconChrome({ accentColor, portalIconStyle, ground, reducedEffects, roleHighlight }),
  };
}
