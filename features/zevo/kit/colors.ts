/** Colours of the game, independent of the app's theme. */
export const ZEVO_COLORS = {
  ink: "#2A1810",
  parchment: "#F6E9CF",
  lotus: "#E06C4F",
  lotusSoft: "#F2B7A6",
  gold: "#C7942F",
  saffron: "#D97706",
  crimson: "#8E2F1E",
  emerald: "#3A7D62",
  veil: "rgba(42,24,16,0.74)",
  surface: "rgba(255,244,224,0.9)",
  surfaceStrong: "rgba(255,250,238,0.96)",
  border: "rgba(199,148,47,0.42)",
} as const;

/** Background of all screens of the game. */
export const zevoGround = "#1F140F";

export type ZevoTone = "surface" | "gold" | "night";
