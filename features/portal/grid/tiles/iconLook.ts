/*
 * Turns an icon style, an accent colour and the current background into plain style objects for
 * tiles and their labels, without hooks or state. For a tile, `getPortalIconChrome` merges two
 * independent choices: `chooseLook` picks fill, border and glyph, and `chooseGlow` picks the
 * shadow. Label styles depend on the background alone, so they are computed separately and can be
 * shared by tiles of different colours.
 */
import type { Choices } from "core/settings/storedSettings";
import { goldLook } from "core/theme/goldLook";
import { ScreenThemeDark, ScreenThemeLight } from "core/theme/screenThemes";
import { Platform, type TextStyle, type ViewStyle } from "react-native";
import type { Ground } from "../../home/background/ground";
import type { PortalIconSize } from "../../layout/portalLayout";

/** Sizes of a tile's surface, icon and label. */
export const PORTAL_ICON_SIZES: Record<
  PortalIconSize,
  { container: number; icon: number; fontSize: number }
> = {
  small: { container: 52, icon: 24, fontSize: 11 },
  medium: { container: 64, icon: 28, fontSize: 11 },
  large: { container: 76, icon: 32, fontSize: 12 },
};

/** Corner radius of the portal's square surfaces. */
export const getPortalSurfaceRadius = (side: number): number => Math.round(side * 0.34);

export type PortalIconStyle = Choices["portalIconStyle"];

interface ChromeWish {
  /** Colour of the service or folder, in the form "#RRGGBB". */
  accentColor: string;
  portalIconStyle: PortalIconStyle;
  ground: Ground;
  reducedEffects?: boolean;
  /** Highlighted for the user's role. */
  roleHighlight?: boolean;
}

export interface PortalIconChrome {
  containerStyle: ViewStyle;
  glyphColor: string;
  /** Added to the glyph's usual size. */
  glyphSize: number;
  glyphStrokeWidth: number;
  /**
   * Separate from `boxShadow`: it only tells the caller whether to draw an extra glow, and is
   * false in reduced effects.
   */
  shouldRenderSelvaraGlow: boolean;
}

/** Returns the style of a tile's surface and icon for an icon style and a background. */
export function getPortalIconChrome(wish: ChromeWish): PortalIconChrome {
  const { portalIconStyle, reducedEffects = false, roleHighlight = false } = wish;
  // Looks may omit the two glyph fields: "selvara" ends with size -2 and stroke 2, "solid" with
  // size 0 and stroke 2.5.
  const { borderWidth, glyphSize = 0, glyphStrokeWidth = 2, ...look } = chooseLook(wish);
  // A role highlight widens a border of 1 or 1.5 to 2, except in "selvara", which keeps 1.
  const isSelvara = portalIconStyle === "selvara";
  return {
    containerStyle: {
      backgroundColor: look.fill,
      borderColor: look.border,
      borderWidth: roleHighlight && !isSelvara ? 2 : borderWidth,
      boxShadow: chooseGlow(wish),
    },
    glyphColor: look.glyph,
    glyphSize,
    glyphStrokeWidth,
    shouldRenderSelvaraGlow: isSelvara && !reducedEffects,
  };
}

interface Look {
  fill: string;
  border: string;
  borderWidth: number;
  glyph: string;
  glyphSize?: number;
  glyphStrokeWidth?: number;
}

/**
 * The order of the checks matters. "selvara" and "solid" bring their own opaque or themed colours
 * and therefore win over the background, and only the remaining styles look at the picture and at
 * `isDark`.
 */
function chooseLook({ portalIconStyle, accentColor, ground: { type, isDark } }: ChromeWish): Look {
  if (portalIconStyle === "selvara")
    return {
      fill: goldLook.ground,
      border: goldLook.rim,
      borderWidth: 1,
      glyph: goldLook.ink,
      glyphSize: -2,
    };
  if (portalIconStyle === "solid") {
    const border = "rgba(255,255,255,0.25)";
    return { fill: accentColor, border, borderWidth: 1.5, glyph: "#ffffff", glyphStrokeWidth: 2.5 };
  }
  // Both cases share the translucent surface, but only a picture forces a white glyph. "premium3d"
  // on a colour or gradient keeps the accent colour.
  if (type === "image" || portalIconStyle === "premium3d")
    return {
      fill: isDark ? "rgba(0,0,0,0.45)" : "rgba(255,255,255,0.4)",
      border: "rgba(255,255,255,0.3)",
      borderWidth: 1.5,
      glyph: type === "image" ? "#ffffff" : accentColor,
    };
  const fill = isDark ? "rgba(30,30,30,0.85)" : "rgba(255,255,255,0.9)";
  // The suffix is a hexadecimal alpha: "#336699" becomes "#33669930", about 19 % opaque. This
  // works only with six digits, since a short "#369" would become an invalid colour.
  return { fill, border: `${accentColor}30`, borderWidth: 1, glyph: accentColor };
}

function chooseGlow({ portalIconStyle, accentColor, reducedEffects, roleHighlight }: ChromeWish) {
  // Comes first, so that reduced effects also drop the shadow of highlighted tiles.
  if (reducedEffects) return undefined;
  if (portalIconStyle === "selvara") return `0px 2px 10px ${goldLook.rim}80`;
  // On iOS the shadow would shine through translucent surfaces.
  const isSeen = roleHighlight && (Platform.OS !== "ios" || portalIconStyle === "solid");
  // The alpha "59" is about 35 %. A highlighted translucent tile on iOS gets no shadow and stands
  // out by its wider border alone.
  return isSeen ? `0px 2px 8px ${accentColor}59` : undefined;
}

export interface PortalLabelVisuals {
  /** Background of the label, for contrast on images and gradients. */
  pillStyle?: ViewStyle;
  textStyle: TextStyle;
}

/** Returns label styles that are readable on the given background. */
export function getPortalLabelVisuals({ type, isDark }: Ground): PortalLabelVisuals {
  if (type === "image")
    return {
      pillStyle: { backgroundColor: "rgba(0,0,0,0.45)" },
      textStyle: { color: "#ffffff", ...shadow("rgba(0,0,0,0.95)", 2, 6) },
    };
  // Follows the background that is shown, not the theme of the app, because the two can differ in
  // lightness.
  const ink = (isDark ? ScreenThemeDark : ScreenThemeLight).colors.text;
  if (type === "color") return { textStyle: { color: ink } };
  return isDark
    ? {
        pillStyle: { backgroundColor: "rgba(0,0,0,0.35)" },
        textStyle: { color: "#ffffff", ...shadow("rgba(0,0,0,0.6)", 0.5, 2) },
      }
    : {
        pillStyle: { backgroundColor: "rgba(255,255,255,0.65)" },
        textStyle: { color: ink, ...shadow("rgba(255,255,255,0.8)", 0.5, 2) },
      };
}

const shadow = (color: string, drop: number, radius: number): TextStyle => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height: drop },
  textShadowRadius: radius,
});
