/*
 * Defines the light and the dark screen theme: colours, typography, shadows and layout under the
 * same keys, so a screen can use either without knowing which. Most colours come from the brand
 * constants; the rest are written here. Typography and layout are the same objects in both themes,
 * so a change to them affects both modes.
 */
import type { TextStyle, ViewStyle } from "react-native";
import { BRAND_COLORS, BRAND_COLORS_DARK } from "./colors";

/**
 * `as const` keeps exact types, such as "700" instead of string, which `fontWeight` needs;
 * `satisfies` still checks each entry as a text style.
 */
const typography = {
  header: { fontFamily: "Playfair Display", fontSize: 28, fontWeight: "700", letterSpacing: 0.6 },
  subHeader: { fontFamily: "Cinzel", fontSize: 18, fontWeight: "500", letterSpacing: 1.8 },
  body: { fontFamily: "Nunito", fontSize: 16 },
  caption: { fontFamily: "Nunito", fontSize: 12 },
} as const satisfies Record<string, TextStyle>;

const layout = {
  borderRadius: { sm: 8, md: 16, lg: 24, xl: 32 },
  spacing: { xs: 4, sm: 8, md: 16, lg: 24, xl: 32 },
};

/**
 * Its keys are the type of `colors` in `ScreenTheme`, so a colour added here must be added to the
 * dark theme as well.
 */
const lightColors = {
  background: BRAND_COLORS.base,
  backgroundSecondary: "#FFFBF3",
  surface: BRAND_COLORS.cream,
  surfaceElevated: "#FFFFFF",
  text: BRAND_COLORS.ink,
  textSecondary: BRAND_COLORS.inkSoft,
  textLight: "#FFFFFF",
  primary: BRAND_COLORS.saffron,
  secondary: BRAND_COLORS.gold,
  accent: BRAND_COLORS.saffron,
  accentSoft: BRAND_COLORS.warmOverlay,
  border: BRAND_COLORS.warmBorder,
  divider: "rgba(124, 93, 52, 0.18)",
  glass: "rgba(255, 253, 248, 0.72)",
  glassBorder: "rgba(255, 245, 220, 0.94)",
  shadow: "rgba(141, 91, 24, 0.24)",
  gradientStart: BRAND_COLORS.saffron,
  gradientEnd: BRAND_COLORS.gold,
  aiButtonStart: "#F08C24",
  aiButtonEnd: BRAND_COLORS.gold,
  topBar: "rgba(255, 252, 244, 0.8)",
  focus: "#E18320",
  overlay: "rgba(84, 56, 18, 0.18)",
  glowSaffron: BRAND_COLORS.glowSaffron,
  glowGold: BRAND_COLORS.glowGold,
};

export interface ScreenTheme {
  /**
   * Role themes read this to choose the status colours and the strength of the soft accent.
   */
  mode: "light" | "dark";
  colors: typeof lightColors;
  typography: typeof typography;
  shadows: Record<"soft" | "medium" | "glow", ViewStyle>;
  layout: typeof layout;
}

/**
 * `shadow` can be called here although it stands at the end, because function declarations are
 * hoisted; as an arrow function in a constant it would fail on loading.
 */
export const ScreenThemeLight: ScreenTheme = {
  mode: "light",
  colors: lightColors,
  typography,
  shadows: {
    soft: shadow("#C28031", 4, 0.12, 10, 4),
    medium: shadow("#B87422", 6, 0.16, 12, 7),
    glow: shadow(BRAND_COLORS.saffron, 0, 0.35, 18, 9),
  },
  layout,
};

/**
 * `primary`, `secondary` and `accent` are the same brand colours as in the light theme, while
 * backgrounds, texts and borders have dark values of their own.
 */
export const ScreenThemeDark: ScreenTheme = {
  mode: "dark",
  colors: {
    background: BRAND_COLORS_DARK.background,
    backgroundSecondary: BRAND_COLORS_DARK.backgroundSecondary,
    surface: BRAND_COLORS_DARK.surface,
    surfaceElevated: BRAND_COLORS_DARK.surfaceElevated,
    text: BRAND_COLORS_DARK.text,
    textSecondary: BRAND_COLORS_DARK.textSecondary,
    textLight: "#FFFFFF",
    primary: BRAND_COLORS.saffron,
    secondary: BRAND_COLORS.gold,
    accent: BRAND_COLORS.saffron,
    accentSoft: "rgba(255, 153, 51, 0.18)",
    border: BRAND_COLORS_DARK.border,
    divider: "rgba(255, 210, 133, 0.2)",
    glass: "rgba(39, 27, 15, 0.72)",
    glassBorder: "rgba(255, 214, 145, 0.2)",
    shadow: "#000000",
    gradientStart: "#F08C24",
    gradientEnd: BRAND_COLORS.gold,
    aiButtonStart: "#F08C24",
    aiButtonEnd: BRAND_COLORS.gold,
    topBar: "rgba(35, 24, 14, 0.76)",
    focus: "#F4C542",
    overlay: BRAND_COLORS_DARK.overlay,
    glowSaffron: BRAND_COLORS_DARK.glowSaffron,
    glowGold: BRAND_COLORS_DARK.glowGold,
  },
  typography,
  shadows: {
    soft: shadow("#000000", 4, 0.28, 9, 5),
    medium: shadow("#000000", 6, 0.35, 12, 8),
    glow: shadow(BRAND_COLORS.saffron, 0, 0.24, 14, 8),
  },
  layout,
};

/** Older names of the two themes, used by the settings and by screens that are always light. */
export const ZovadLightTheme = ScreenThemeLight;
export const ZovadDarkTheme = ScreenThemeDark;
/**
 * The same object as `ScreenThemeLight`, not a copy, so it doesn't follow the mode.
 */
export const VeraviZaduvIdida = ScreenThemeLight;

/** `elevation` is for Android, which ignores the shadow properties. */
function shadow(color: string, drop: number, opacity: number, blur: number, elevation: number): ViewStyle {
  // The light theme's `soft` has a drop of 4, an opacity of 0.12, a radius of 10 and an elevation
  // of 4. With a drop of 0, as in `glow`, the shadow spreads evenly to all sides.
  return {
    shadowColor: color,
    shadowOffset: { width: 0, height: drop },
    shadowOpacity: opacity,
    shadowRadius: blur,
    elevation,
  };
}
