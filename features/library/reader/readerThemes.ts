/*
 * Turns the chosen reading theme into the colours that the reader is drawn with. Light themes are
 * fixed table entries, while the dark one has two variants, chosen by the type of the portal's
 * background. The colours are partial overrides, so a key missing from an entry keeps the colour
 * that applies without a reading theme.
 */
import { useBackground } from "core/settings/useSetting";

/**
 * The constant tuple is also the source of the type below, so a theme added here extends the
 * union.
 */
export const readerThemes = ["paper", "sepia", "ancient", "dark"] as const;
export type ReaderTheme = (typeof readerThemes)[number];

export interface ReaderDisplaySettings {
  showSanskrit: boolean;
  showTranslit: boolean;
  showTranslation: boolean;
  showPurport: boolean;
  isSerif: boolean;
  theme: ReaderTheme;
}

/**
 * Shows all four parts of a verse, in serif type on the paper theme.
 */
export const defaultDisplay: ReaderDisplaySettings = {
  showSanskrit: true,
  showTranslit: true,
  showTranslation: true,
  showPurport: true,
  isSerif: true,
  theme: "paper",
};

/** Colours that a reading theme overrides. The others, including the accent, depend on the user's role. */
interface ReaderColors {
  /**
   * Optional because the dark variants set neither a background nor text colours.
   */
  background?: string;
  surface: string;
  surfaceElevated: string;
  border?: string;
  textPrimary?: string;
  textSecondary?: string;
}

/**
 * The Record type makes the compiler demand an entry for each light theme. The dark theme is
 * excluded because its look depends on the background and can't be a single constant.
 */
const papers: Record<Exclude<ReaderTheme, "dark">, { colors: ReaderColors; bar: string; tint: string }> = {
  paper: {
    colors: {
      background: "#F8F1E2",
      surface: "#FFF9EC",
      surfaceElevated: "#FFF9EC",
      border: "#D9CDB7",
      textPrimary: "#1F2937",
      textSecondary: "#5B6472",
    },
    bar: "#EEE5D4",
    tint: "rgba(31, 41, 55, 0.06)",
  },
  sepia: {
    colors: {
      background: "#EFE4CF",
      surface: "#F6EEDC",
      surfaceElevated: "#F6EEDC",
      border: "#D6C2A2",
      textPrimary: "#3E2F1F",
      textSecondary: "#6E5A43",
    },
    bar: "#E6D8BE",
    tint: "rgba(62, 47, 31, 0.06)",
  },
  ancient: {
    colors: {
      background: "#E7D8B5",
      surface: "rgba(255, 248, 229, 0.88)",
      surfaceElevated: "rgba(255, 248, 229, 0.88)",
      border: "#C7AF79",
      textPrimary: "#322513",
      textSecondary: "#5D482A",
    },
    bar: "rgba(231, 216, 181, 0.92)",
    tint: "rgba(50, 37, 19, 0.08)",
  },
};

/**
 * Neither variant has a tint, since both share the one that the hook adds.
 */
const night = {
  plain: {
    colors: { surface: "rgba(20, 26, 38, 0.92)", surfaceElevated: "rgba(20, 26, 38, 0.92)" },
    bar: "rgba(15, 23, 42, 0.95)",
  },
  /** Used if the portal has a background image. */
  glass: {
    colors: {
      surface: "rgba(255, 255, 255, 0.12)",
      surfaceElevated: "rgba(255, 255, 255, 0.12)",
      border: "rgba(255, 255, 255, 0.22)",
    },
    bar: "rgba(15, 23, 42, 0.62)",
  },
};

export interface ReaderLook {
  mode: "light" | "dark";
  colors: ReaderColors;
  /** Background of the header and the chapter navigation. */
  bar: string;
  /** Background of buttons and commentaries. */
  tint: string;
}

export function useReaderLook(theme: ReaderTheme): ReaderLook {
  // Read before the early return, although light themes don't need it: React requires the same
  // hooks in the same order at each render, also after a theme change.
  const { type } = useBackground("portal");
  if (theme !== "dark") return { mode: "light", ...papers[theme] };
  const look = type === "image" ? night.glass : night.plain;
  return { mode: "dark", ...look, tint: "rgba(255, 255, 255, 0.08)" };
}
