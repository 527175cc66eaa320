/**
 * Holds the app's colour values as plain constants: two palettes with the same keys, for dark and
 * light mode, and two sets of brand colours from which the screen themes are built. The palettes
 * and the brand sets repeat some values, such as "#16120B", without referring to each other, so a
 * change in one doesn't reach the other.
 */
const dark = {
  background: "#16120B",
  header: "rgba(35, 24, 14, 0.82)",
  inputBackground: "rgba(43, 30, 17, 0.84)",
  inputText: "#F7F0E3",
  userBubble: "rgba(255, 153, 51, 0.2)",
  botBubble: "rgba(255, 245, 229, 0.08)",
  text: "#F7F0E3",
  subText: "rgba(247, 240, 227, 0.72)",
  borderColor: "rgba(255, 210, 133, 0.24)",
  menuBackground: "rgba(32, 24, 14, 0.96)",
  iconColor: "#F7F0E3",
  accent: "#F4C542",
  primary: "#FF9933",
  error: "#F87171",
  button: "#FF9933",
  buttonText: "#121212",
  card: "rgba(43, 30, 17, 0.9)",
  glass: "rgba(39, 27, 15, 0.72)",
  glassBorder: "rgba(255, 214, 145, 0.22)",
};

/**
 * The dark palette decides the keys: one added there must also be added to `light`, or it won't
 * compile.
 */
export type ThemeColors = typeof dark;

const light: ThemeColors = {
  background: "#FAF7F0",
  header: "rgba(255, 252, 244, 0.9)",
  inputBackground: "#FFFDF8",
  inputText: "#212121",
  userBubble: "rgba(255, 153, 51, 0.16)",
  botBubble: "#FFFDF8",
  text: "#2A241A",
  subText: "#645743",
  borderColor: "rgba(255, 153, 51, 0.26)",
  menuBackground: "#FFFDF8",
  iconColor: "#6B4F28",
  accent: "#F4C542",
  primary: "#FF9933",
  error: "#FF5252",
  button: "#FF9933",
  buttonText: "#FFFFFF",
  card: "#FFFDF8",
  glass: "rgba(255, 253, 248, 0.76)",
  glassBorder: "rgba(255, 204, 122, 0.3)",
};

export const COLORS = { dark, light };

/**
 * The light screen theme takes most of its colours from here, but the dark one uses `saffron` and
 * `gold` too, so changing those two affects both modes.
 */
export const BRAND_COLORS = {
  saffron: "#FF9933",
  gold: "#F4C542",
  base: "#FAF7F0",
  ink: "#2A241A",
  inkSoft: "#645743",
  cream: "#FFFDF8",
  warmBorder: "rgba(255, 153, 51, 0.28)",
  warmOverlay: "rgba(255, 153, 51, 0.12)",
  glowSaffron: "rgba(255, 153, 51, 0.22)",
  glowGold: "rgba(244, 197, 66, 0.24)",
};

/**
 * Its keys differ from those of `BRAND_COLORS`, so the two can't be swapped for each other.
 */
export const BRAND_COLORS_DARK = {
  background: "#16120B",
  backgroundSecondary: "#20180E",
  surface: "rgba(34, 24, 14, 0.86)",
  surfaceElevated: "rgba(43, 30, 17, 0.94)",
  text: "#F7F0E3",
  textSecondary: "rgba(247, 240, 227, 0.74)",
  border: "rgba(255, 195, 95, 0.24)",
  overlay: "rgba(12, 8, 5, 0.56)",
  glowSaffron: "rgba(255, 153, 51, 0.26)",
  glowGold: "rgba(244, 197, 66, 0.2)",
};
