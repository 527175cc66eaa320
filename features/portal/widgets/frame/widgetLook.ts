import { useSetting } from "core/settings/useSetting";
import { goldLook } from "core/theme/goldLook";
import { useTheme } from "core/ui/useTheme";
import type { TextStyle, ViewStyle } from "react-native";
import { useGround } from "../../home/background/ground";

export interface WidgetLook {
  name: "gold" | "overImage" | "dark" | "light";
  /** Fill, border and shadow of the widget's box. */
  box: ViewStyle;
  ink: string;
  faintInk: string;
  /** Highlight colour. */
  accent: string;
  /** Text shadow, for contrast on images. */
  textShadow?: TextStyle;
}

const shade: TextStyle = {
  textShadowColor: "rgba(0,0,0,0.4)",
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/** Missing values come from the theme. */
const looks: Record<WidgetLook["name"], Partial<WidgetLook> & Pick<WidgetLook, "box">> = {
  gold: {
    box: {
      backgroundColor: goldLook.ground,
      borderColor: goldLook.rim,
      boxShadow: `0px 2px 10px ${goldLook.rim}80`,
    },
    ink: goldLook.ink,
    faintInk: goldLook.rim,
    accent: goldLook.rim,
    textShadow: shade,
  },
  overImage: {
    // Darkened, because any part of an image can be bright.
    box: { backgroundColor: "rgba(0,0,0,0.4)", borderColor: "rgba(255,255,255,0.3)" },
    ink: "#FFFFFF",
    faintInk: "rgba(255,255,255,0.8)",
    accent: "#FFFFFF",
    textShadow: shade,
  },
  dark: {
    box: { backgroundColor: "rgba(255,255,255,0.1)", borderColor: "rgba(255,255,255,0.15)" },
  },
  light: {
    box: {
      backgroundColor: "#FFFFFF",
      borderColor: "rgba(15,23,42,0.14)",
      boxShadow: "0px 4px 10px rgba(15,23,42,0.08)",
    },
  },
};

/** Returns the colours of widgets for the selected icon style and the current background. */
export function useWidgetLook(): WidgetLook {
  const isGold = useSetting("portalIconStyle") === "selvara";
  const { type, isDark } = useGround();
  const name = isGold ? "gold" : type === "image" ? "overImage" : isDark ? "dark" : "light";
  const { text, textSecondary, primary } = useTheme(isDark ? "dark" : "light").brand.colors;
  return { name, ink: text, faintInk: textSecondary, accent: primary, ...looks[name] };
}
