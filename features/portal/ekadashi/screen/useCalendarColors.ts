import type { SemanticTokens } from "core/theme/roleThemes";
import { useTheme } from "core/ui/useTheme";

/** Sepia colours in light mode, the usual ones in dark mode. */
export function useCalendarColors(): Partial<SemanticTokens> {
  const { dark, colors } = useTheme();
  return dark ? { surface: colors.background, surfaceElevated: colors.surface } : paper;
}

const paper: Partial<SemanticTokens> = {
  background: "#F8F2E6",
  surface: "#F7E8C3",
  surfaceElevated: "#FFF9EE",
  border: "rgba(133, 91, 19, 0.22)",
  textPrimary: "#2F2412",
  textSecondary: "#6F5630",
  accentSoft: "#F7DF9B",
};
