import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useBackground, useSetting } from "core/settings/useSetting";
import { goldLook } from "core/theme/goldLook";
import { useTheme } from "core/ui/useTheme";
import { Platform } from "react-native";
import { useGround } from "../background/ground";

/** How a round button of the header is drawn. */
export interface ButtonLook {
  face: string;
  rim: string;
  ink: string;
  hasShadow: boolean;
  /** How much of what lies behind it is blurred. */
  blur: number;
}

export interface HeaderLook {
  left: ButtonLook;
  right: ButtonLook;
  role: ButtonLook;
  /** Gold on black, whatever the ground. */
  isBranded: boolean;
}

/** The header's buttons stand out on whatever is drawn behind them. A plain header goes without costly effects. */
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
  // The person may have chosen a dark ground for a light app, or the other way round.
  const [leftInk, rightInk] =
    isOnPicture || (ground.isDark && !dark)
      ? [white, white]
      : ground.isDark
        ? [brand.colors.primary, brand.colors.textSecondary]
        : ["#B45309", inks.secondary]; // bright saffron can't be read on a light ground
  return {
    left: { ...button, ink: leftInk },
    right: { ...button, ink: rightInk },
    role: {
      face: isReduced ? glass.face : "rgba(255, 255, 255, 0.2)",
      rim: isOnPicture ? white : "rgba(255, 153, 51, 0.42)",
      ink: white, // on the colour of the role
      ...effects(8),
    },
    isBranded,
  };
}
