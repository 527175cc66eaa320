/*
 * Combines the accent colours of a role with the colours of a light or dark screen theme. All
 * eight looks, four roles in two modes, are built once when the module loads: role and screen
 * theme give the semantic colours, and these give the component colours. `useRoleTheme` then only
 * picks one of them, so callers share these objects and must not change them.
 */
import { type ScreenTheme, ScreenThemeDark, ScreenThemeLight } from "./screenThemes";

export type PortalRole = "user" | "in_goodness" | "yogi" | "devotee";

export interface RoleTheme {
  role: PortalRole;
  accent: string;
  accentStrong: string;
  accentSoft: string;
  accentMuted: string;
  gradient: [string, string, string];
}

/**
 * Has to stay above `darkLooks`: `buildLooks` reads it while the module loads, when a constant
 * further down would not be initialised yet.
 */
export const ROLE_THEMES: Record<PortalRole, RoleTheme> = {
  user: {
    role: "user",
    accent: "#6B7280",
    accentStrong: "#4B5563",
    accentSoft: "rgba(107,114,128,0.18)",
    accentMuted: "rgba(107,114,128,0.08)",
    gradient: ["#0F172A", "#111827", "#0B1220"],
  },
  in_goodness: {
    role: "in_goodness",
    accent: "#22C55E",
    accentStrong: "#16A34A",
    accentSoft: "rgba(34,197,94,0.2)",
    accentMuted: "rgba(34,197,94,0.08)",
    gradient: ["#0B1F14", "#102A1A", "#0D1C14"],
  },
  yogi: {
    role: "yogi",
    accent: "#0EA5E9",
    accentStrong: "#0284C7",
    accentSoft: "rgba(14,165,233,0.2)",
    accentMuted: "rgba(14,165,233,0.08)",
    gradient: ["#081B2A", "#0B2436", "#071A28"],
  },
  devotee: {
    role: "devotee",
    accent: "#F97316",
    accentStrong: "#EA580C",
    accentSoft: "rgba(249,115,22,0.2)",
    accentMuted: "rgba(249,115,22,0.08)",
    gradient: ["#2A1408", "#321809", "#241207"],
  },
};

/** Staff and users without a role have the theme of plain users. */
export function resolvePortalRole(role?: string): PortalRole {
  // Comparing with each name also narrows the string to `PortalRole`. Anything else, such as
  // "admin", "" or undefined, ends as "user".
  return role === "in_goodness" || role === "yogi" || role === "devotee" ? role : "user";
}

/** Semantic colours: the accent depends on the role, the others on light or dark mode. */
export type SemanticTokens = ReturnType<typeof buildSemanticTokensWithScreenTheme>;

/**
 * Light mode takes the weaker `accentMuted` as its `accentSoft`: for "yogi" the opacity is 0.08
 * instead of the 0.2 of dark mode. The status colours are chosen here by mode, as screen themes
 * have none.
 */
export function buildSemanticTokensWithScreenTheme(role: RoleTheme, { mode, colors }: ScreenTheme) {
  const isDark = mode === "dark";
  return {
    background: colors.background,
    surface: colors.surface,
    surfaceElevated: colors.surfaceElevated,
    textPrimary: colors.text,
    textSecondary: colors.textSecondary,
    accent: role.accent,
    accentSoft: isDark ? role.accentSoft : role.accentMuted,
    border: colors.border,
    success: isDark ? "#34D399" : "#16A34A",
    warning: isDark ? "#FBBF24" : "#D97706",
    danger: isDark ? "#FB7185" : "#DC2626",
    focusRing: colors.focus,
    overlay: colors.overlay,
  };
}

export type ComponentTokens = ReturnType<typeof buildComponentTokens>;

/**
 * Takes only semantic colours, so role and mode reach the components through them alone. Radii and
 * spacing are the same in every look, and differ from those in the `layout` of the screen themes.
 */
export function buildComponentTokens(colors: SemanticTokens) {
  const { surface, surfaceElevated, textPrimary, textSecondary, accent, border } = colors;
  return {
    radius: { sm: 10, md: 14, lg: 18, xl: 24, pill: 999 },
    spacing: { xs: 4, sm: 8, md: 14, lg: 18, xl: 26, xxl: 34 },
    topBar: { background: surfaceElevated, border, icon: textPrimary },
    card: { background: surfaceElevated, border, accentBorder: accent },
    input: { background: surface, border, text: textPrimary, placeholder: textSecondary },
    button: { primaryText: textPrimary, ghostText: textPrimary },
  };
}

export interface RoleLook {
  resolvedRole: PortalRole;
  roleTheme: RoleTheme;
  colors: SemanticTokens;
  components: ComponentTokens;
}

const darkLooks = buildLooks(ScreenThemeDark);
const lightLooks = buildLooks(ScreenThemeLight);

/** Returns the same object for the same role and mode, as over a hundred components depend on it. */
export function useRoleTheme(role?: string, dark = true): RoleLook {
  // Uses no React state or context, so it also works outside components. The resolved role is
  // always a key, so a look is always found.
  return (dark ? darkLooks : lightLooks)[resolvePortalRole(role)];
}

function buildLooks(screenTheme: ScreenTheme): Record<PortalRole, RoleLook> {
  const build = (role: PortalRole): RoleLook => {
    const roleTheme = ROLE_THEMES[role];
    const colors = buildSemanticTokensWithScreenTheme(roleTheme, screenTheme);
    return { resolvedRole: role, roleTheme, colors, components: buildComponentTokens(colors) };
  };
  // Written out so that the compiler demands an entry here for each new role.
  return {
    user: build("user"),
    in_goodness: build("in_goodness"),
    yogi: build("yogi"),
    devotee: build("devotee"),
  };
}
