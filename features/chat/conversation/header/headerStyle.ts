/*
 * Chooses the colours of the chat header. The golden sets come first, then the set for pictures,
 * and otherwise the theme's colours apply. The result is plain data without hooks, so `ChatHeader`
 * passes in all that the choice depends on.
 */
import { goldLook } from "core/theme/goldLook";
import type { SemanticTokens } from "core/theme/roleThemes";
import type { ChatLook } from "../look/chatLook";

export interface HeaderStyle {
  title: string;
  subtitle: string;
  icon: string;
  button: string;
  /**
   * Used for the bar's lower edge and for the rims of the round buttons.
   */
  border: string;
  panel: string;
  /** Golden glow around the bar, in the app's own icon style. */
  isGolden?: boolean;
}

/**
 * The icon style is tested before the picture, so "selvara" gives a golden header on a picture
 * too.
 */
export function getHeaderStyle(
  { isOnPicture, mode }: ChatLook,
  portalIconStyle: string,
  colors: SemanticTokens,
): HeaderStyle {
  if (portalIconStyle === "selvara") return mode === "light" ? goldenLight : goldenDark;
  if (isOnPicture) return onPicture;
  return {
    title: colors.textPrimary,
    subtitle: colors.textSecondary,
    icon: colors.textPrimary,
    button: colors.surface,
    border: colors.border,
    panel: colors.surfaceElevated,
  };
}

const goldenLight: HeaderStyle = {
  title: "#3F2F00",
  subtitle: "#6B5500",
  icon: "#5B4700",
  button: "rgba(255,248,220,0.94)",
  border: "#C59D22",
  panel: "rgba(255,248,220,0.92)",
  isGolden: true,
};

const goldenDark: HeaderStyle = {
  title: goldLook.ink,
  subtitle: goldLook.rim,
  icon: goldLook.rim,
  button: goldLook.ground,
  border: goldLook.rim,
  panel: "transparent",
  isGolden: true,
};

/**
 * Without `isGolden`, so `ChatHeader` puts a blur under this translucent panel.
 */
const onPicture: HeaderStyle = {
  title: "#F8FAFC",
  subtitle: "rgba(248,250,252,0.82)",
  icon: "#F8FAFC",
  button: "rgba(255,255,255,0.16)",
  border: "rgba(255,255,255,0.22)",
  panel: "rgba(15,23,42,0.64)",
};
