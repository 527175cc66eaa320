import { useUser } from "core/session/UserProvider";
import { useDarkMode } from "core/settings/SettingsProvider";
import {
  type ComponentTokens,
  type RoleLook,
  type RoleTheme,
  type SemanticTokens,
  useRoleTheme,
} from "core/theme/roleThemes";
import { type ScreenTheme, ScreenThemeDark, ScreenThemeLight } from "core/theme/screenThemes";
import { createContext, useContext } from "react";

type Mode = "light" | "dark" | "night" | "roleGround";

interface OwnLook {
  mode?: Mode;
  role?: string;
  /** Override the theme's colours. A custom accent also replaces that of the role. */
  colors?: Partial<SemanticTokens>;
}

/**
 * Theme provider: overrides the theme for everything within. Nested ones replace each other completely. Defaults come
 * from the settings and the user's role. Use "night" for screens on `NightGround`, and "roleGround" for those on the
 * dark background of a role: the user's own, or one they are about to choose.
 */
export const Look = createContext<Mode | OwnLook | undefined>(undefined);

export type Tone = "primary" | "secondary" | "accent" | "danger" | "success" | "warning";

export interface Theme {
  dark: boolean;
  /** Semantic colours; the accent depends on the user's role. */
  colors: SemanticTokens;
  /** Text colours, with more contrast than those of surfaces and icons. */
  inks: Record<Tone, string>;
  /** Text and icon colour on the accent. */
  onAccent: string;
  /** The role's two accent colours and its dark background. */
  role: RoleTheme;
  /** Brand colours, gradients and shadows, the same for every role. */
  brand: ScreenTheme;
  radius: ComponentTokens["radius"];
  spacing: ComponentTokens["spacing"];
}

/** The current theme. A component that renders `Look` itself has to pass the mode. */
export function useTheme(wanted?: "light" | "dark"): Theme {
  const given = useContext(Look);
  const chosen = wanted ?? given;
  const look: OwnLook = typeof chosen === "string" ? { mode: chosen } : (chosen ?? {});
  const isDarkMode = useDarkMode();
  const { user } = useUser();
  const { mode = isDarkMode ? "dark" : "light", colors: own } = look;
  const dark = mode !== "light";
  const brand = dark ? ScreenThemeDark : ScreenThemeLight;
  const roleName = mode === "night" ? "user" : (look.role ?? user?.role);
  const { components, resolvedRole, ...defaults } = useRoleTheme(roleName, dark);
  const { colors, role } =
    resolvedRole === "user" ? warm(defaults, brand) : { ...defaults, role: defaults.roleTheme };
  const inks = {
    ...(dark ? darkInks : lightInks),
    primary: own?.textPrimary ?? colors.textPrimary,
    secondary: own?.textSecondary ?? colors.textSecondary,
    accent: (dark ? darkAccentInks : lightAccentInks)[resolvedRole],
  };
  const onRole = { ...translucent, background: role.gradient[1], focusRing: inks.accent };
  const { radius, spacing } = components;
  const accent = own?.accent;
  return {
    dark,
    colors: { ...colors, ...(mode === "night" && night), ...(mode === "roleGround" && onRole), ...own },
    inks,
    onAccent: accent ? inkOn(accent) : inkOnBright,
    role: accent ? { ...role, accent, accentStrong: accent } : role,
    brand,
    radius,
    spacing,
  };
}

/** Users without a role would get a grey accent, which looks disabled. The brand's orange replaces it. */
function warm({ colors, roleTheme }: Pick<RoleLook, "colors" | "roleTheme">, { colors: brand }: ScreenTheme) {
  const { accent, accentSoft, gradientStart, gradientEnd } = brand;
  return {
    colors: { ...colors, accent, accentSoft },
    role: { ...roleTheme, accent: gradientStart, accentStrong: gradientEnd },
  };
}

/** Translucent, to show the role's background. */
const translucent = {
  surface: "rgba(0, 0, 0, 0.28)",
  surfaceElevated: "rgba(0, 0, 0, 0.28)",
  border: "rgba(255, 255, 255, 0.18)",
};

/** Gold on dark blue, for every role. */
const night = {
  background: "#12122B",
  surface: "rgba(255, 255, 255, 0.06)",
  surfaceElevated: "rgba(255, 255, 255, 0.06)",
  border: "rgba(255, 255, 255, 0.12)",
  accent: "#F59E0B",
  accentSoft: "rgba(245, 158, 11, 0.18)",
};

const lightInks = { danger: "#B91C1C", success: "#147A3A", warning: "#A34A06" };
const darkInks = { danger: "#FB7185", success: "#34D399", warning: "#FBBF24" };
const lightAccentInks = { user: "#A34A06", in_goodness: "#147A3A", yogi: "#0369A1", devotee: "#AE3A0B" };
const darkAccentInks = { user: "#FF9933", in_goodness: "#22C55E", yogi: "#38BDF8", devotee: "#FB923C" };

/** Text colour that is readable on both brand gradients and on every bright accent. */
export const inkOnBright = "#2A1A08";

/** The more readable text colour for a background ("#RRGGBB"). */
export function inkOn(color: string): string {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => {
    const part = Number.parseInt(color.slice(at, at + 2), 16) / 255;
    return part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return red * 0.2126 + green * 0.7152 + blue * 0.0722 < 0.2 ? "#FFFFFF" : inkOnBright;
}
