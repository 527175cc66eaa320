import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useBackground, useSetting } from "core/settings/useSetting";
import { goldLook } from "core/theme/goldLook";
import { useTheme } from "core/ui/useTheme";
import { Platform } from "react-native";
import { useGround } from "../background/ground";

/** Colours and effects of a round header button. */
export interface ButtonLook {
  face: string;
  rim: string;
  ink: string;
  hasShadow: boolean;
  /** Blur radius for the background. */
  blur: number;
}

export interface HeaderLook {
  left: ButtonLook;
  right: ButtonLook;
  role: ButtonLook;
  /** Gold on black, on any background. */
  isBranded: boolean;
}

/** Colours of the header's buttons, with contrast to the current background. `isPlain` leaves out costly effects. */
export function useHeaderLook(isPlain: boolean): HeaderLook {
  const { type } = useBackground("portal");
  const portalIconStyle = useSetting("portalIconStyle");
  const { dark, brand } = useTheme();
  const { inks } = useTheme("light");
  const ground = useGround();
  const policy = useVisualPolicy();
  const isReduced = Platform.OS === "android" && !policy.enableBlur;
  const isBranded = portalIconStyle === "selvara";
  const effects = (blur: number) => ({
    hasShadow: !isReduced,
    blur: isBranded || isPlain || !policy.enableBlur ? 0 : getBlurAmountForPolicy(policy, blur),
  });

  if (isBranded) {
    const gold = { ...goldLook, face: goldLook.ground, ...effects(0) };
    return { left: gold, right: gold, role: gold, isBranded };
  }

  const isOnPicture = !isPlain && (ground.type === "image" || (dark && type === "image"));
  const glass = isReduced
    ? isOnPicture
      ? { face: "rgba(255,255,255,0.14)", rim: "rgba(255,255,255,0.24)" }
      : { face: "rgba(250,247,240,0.92)", rim: "rgba(255, 153, 51, 0.22)" }
    : { face: "rgba(255, 255, 255, 0.25)", rim: "rgba(255, 255, 255, 0.4)" };
  const button = { ...glass, ...effects(12) };
  const white = "#FFFFFF";
  // The background can be dark in light mode, or light in dark mode.
  const [leftInk, rightInk] =
    isOnPicture || (ground.isDark && !dark)
      ? [white, white]
      : ground.isDark
        ? [brand.colors.primary, brand.colors.textSecondary]
        : ["#B45309", inks.secondary]; // bright saffron has too little contrast on a light background
  return {
    left: { ...button, ink: leftInk },
    right: { ...button, ink: rightInk },
    role: {
      face: isReduced ? glass.face : "rgba(255, 255, 255, 0.2)",
      rim: isOnPicture ? white : "rgba(255, 153, 51, 0.42)",
      ink: white, // on the role's colour
      ...effects(8),
    },
    isBranded,
  };
}
