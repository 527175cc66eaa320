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
  /** For what stands out among the texts. */
  accent: string;
  /** Keeps letters readable on a restless picture. */
  letters?: TextStyle;
}

const shade: TextStyle = {
  textShadowColor: "rgba(0,0,0,0.4)",
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/** What isn't told here is the theme's. */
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
    letters: shade,
  },
  overImage: {
    // A picture can be bright at this place.
    box: { backgroundColor: "rgba(0,0,0,0.4)", borderColor: "rgba(255,255,255,0.3)" },
    ink: "#FFFFFF",
    faintInk: "rgba(255,255,255,0.8)",
    accent: "#FFFFFF",
    letters: shade,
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

/** How widgets look in the style that the person has chosen, on what lies behind them. */
export function useWidgetLook(): WidgetLook {
  const isGold = useSetting("portalIconStyle") === "selvara";
  const { type, isDark } = useGround();
  const name = isGold ? "gold" : type === "image" ? "overImage" : isDark ? "dark" : "light";
  const { text, textSecondary, primary } = useTheme(isDark ? "dark" : "light").brand.colors;
  return { name, ink: text, faintInk: textSecondary, accent: primary, ...looks[name] };
}
