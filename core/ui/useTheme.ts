import { useUser } from "core/session/UserProvider";
import { useDarkMode } from "core/settings/SettingsProvider";
import { type ComponentTokens, type SemanticTokens, useRoleTheme } from "core/theme/roleThemes";
import { type ScreenTheme, ScreenThemeDark, ScreenThemeLight } from "core/theme/screenThemes";
import { createContext, useContext } from "react";

/** Set around a screen that is always light or always dark, whatever the settings say. */
export const FixedMode = createContext<"light" | "dark" | undefined>(undefined);

export interface Theme {
  dark: boolean;
  /** Colours by their meaning; the accent is that of the user's role. */
  colors: SemanticTokens;
  /** The house's own colours, gradients and shadows, the same for every role. */
  brand: ScreenTheme;
  radius: ComponentTokens["radius"];
  spacing: ComponentTokens["spacing"];
}

export function useTheme(): Theme {
  const fixed = useContext(FixedMode);
  const isDarkMode = useDarkMode();
  const { user } = useUser();
  const dark = fixed ? fixed === "dark" : isDarkMode;
  const { colors, components } = useRoleTheme(user?.role, dark);
  const brand = dark ? ScreenThemeDark : ScreenThemeLight;
  return { dark, colors, brand, radius: components.radius, spacing: components.spacing };
}

/** The ink that is easy to read on both of our warm gradients and on every bright accent. */
export const inkOnBright = "#2A1A08";
