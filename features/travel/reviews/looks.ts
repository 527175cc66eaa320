/** Reviews use their own dark palette, in light mode too. */
export const darkPalette = {
  background: "#1C1C1E",
  surface: "#2C2C2E",
  surfaceElevated: "#2C2C2E",
  border: "#48484A",
  textPrimary: "#FFFFFF",
  textSecondary: "#C7C7CC",
  accent: "#FF9500",
  accentSoft: "rgba(255, 149, 0, 0.18)",
};

export const orange = ["#FF9500", "#FFAB33"] as const;
