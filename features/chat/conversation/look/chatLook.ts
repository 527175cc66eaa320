/*
 * Derives one set of colours and shapes from the chat background, the dark mode, the bubble style
 * and the user's role. `useChosenLook` computes it near the top of a conversation,
 * `ChatLookProvider` hands it down, and components read it with `useChatLook`. Three cases run
 * through the colours: on a picture, on a light colour or gradient, and everything else, which
 * follows the theme.
 */
import { useDarkMode } from "core/settings/SettingsProvider";
import type { Choices } from "core/settings/storedSettings";
import { useBackground, useSetting } from "core/settings/useSetting";
import type { Ground } from "core/talk/ChatBackground";
import { isColorLight, isGradientLight } from "core/theme/lightness";
import type { PortalRole, SemanticTokens } from "core/theme/roleThemes";
import { useTheme } from "core/ui/useTheme";
import { createContext, useContext } from "react";
import type { MediaColors } from "../../media/MediaColors";
import { getModeOf, readGround } from "./ground";

/** Colours and shapes of a conversation, derived from the chat background that the user has chosen. */
export interface ChatLook {
  ground: Ground;
  /**
   * Follows from the ground and the dark mode setting, and selects the theme's colours for the
   * conversation.
   */
  mode: "light" | "dark";
  isOnPicture: boolean;
  /**
   * True only for a light colour or gradient. It stays false on a picture, however bright that is.
   */
  isOnLight: boolean;
  shape: BubbleShape;
  /**
   * Bubbles of the user's own messages; `other` is for those of everyone else.
   */
  own: BubbleColors;
  other: BubbleColors;
  /** Colours of the composer and its menu. */
  glass: { ground: string; border: string; ink: string; faint: string };
}

/**
 * Adds the bubble's fill and link colour to the colours that media inside a bubble need.
 */
export interface BubbleColors extends MediaColors {
  ground: string;
  link: string;
}

interface BubbleShape {
  outerRadius: number;
  /** Radius of the corner next to the sender. */
  cornerRadius: number;
  padX: number;
  padY: number;
  minWidth: number;
  highlightLeft: number;
  highlightRight: number;
  edgeShadeOpacity: number;
}

/**
 * Keyed by the setting's values, so a new bubble style doesn't compile until it has a shape here.
 * In "soft" the sender's corner is 10 against 32 elsewhere; in "balanced" both are 23, so no
 * corner stands out.
 */
const shapes: Record<Choices["chatBubbleStyle"], BubbleShape> = {
  soft: {
    outerRadius: 32,
    cornerRadius: 10,
    padX: 16,
    padY: 13,
    minWidth: 108,
    highlightLeft: 20,
    highlightRight: 16,
    edgeShadeOpacity: 0.4,
  },
  balanced: {
    outerRadius: 23,
    cornerRadius: 23,
    padX: 15,
    padY: 12,
    minWidth: 104,
    highlightLeft: 16,
    highlightRight: 16,
    edgeShadeOpacity: 0.34,
  },
  airy: {
    outerRadius: 38,
    cornerRadius: 28,
    padX: 19,
    padY: 15,
    minWidth: 116,
    highlightLeft: 22,
    highlightRight: 22,
    edgeShadeOpacity: 0.24,
  },
};

/**
 * Null by default, which is how `useChatLook` notices a missing provider.
 */
const ChatLookContext = createContext<ChatLook | null>(null);
export const ChatLookProvider = ChatLookContext.Provider;

/**
 * For components within a conversation. The settings change with every slide of a slideshow, so the provider reads
 * them once for all.
 */
export function useChatLook(): ChatLook {
  const look = useContext(ChatLookContext);
  if (!look) throw new Error("useChatLook must be used within a ChatLookProvider");
  return look;
}

/** Returns the value for `ChatLookProvider`. */
export function useChosenLook(): ChatLook {
  const { type, value } = useBackground("chat");
  const isDarkMode = useDarkMode();
  const chatBubbleStyle = useSetting("chatBubbleStyle");
  const ground = readGround(type, value, isDarkMode);
  // The order matters: the ground decides the mode, and the mode decides which theme colours are
  // read next. They can thus suit the background even where it differs from the rest of the app.
  const mode = getModeOf(ground, isDarkMode);
  const { colors, role } = useTheme(mode);
  const isOnPicture = ground.kind === "picture";
  // `isGradientLight` takes the gradient as one string, so its colours are joined with "|".
  const isOnLight =
    (ground.kind === "color" && isColorLight(ground.color)) ||
    (ground.kind === "gradient" && isGradientLight(ground.colors.join("|")));
  // The own ground depends on mode and role: a "yogi" gets #0C4A6E in dark mode and #075985 in
  // light. In light mode the same shade colours the links in other people's bubbles, while dark
  // mode uses gold there.
  return {
    ground,
    mode,
    isOnPicture,
    isOnLight,
    shape: shapes[chatBubbleStyle],
    own: { ...ownColors, ground: ownGrounds[mode][role.role] },
    other: {
      ...describeOther(colors, isOnPicture, isOnLight),
      link: mode === "dark" ? gold : ownGrounds.light[role.role],
    },
    glass: describeGlass(colors, isOnPicture, isOnLight),
  };
}

/** Own messages have the dark shade of the user's role. */
const ownGrounds: Record<ChatLook["mode"], Record<PortalRole, string>> = {
  light: { user: "#78350F", in_goodness: "#166534", yogi: "#075985", devotee: "#9A3412" },
  dark: { user: "#5C3A16", in_goodness: "#14532D", yogi: "#0C4A6E", devotee: "#7C2D12" },
};

/**
 * Link colour on dark bubbles: on all own ones, and on the others in dark mode.
 */
const gold = "#FDE68A";

/**
 * The same in both modes, since own bubbles are dark in either. The ground is missing here because
 * `useChosenLook` adds it by mode and role.
 */
const ownColors = {
  accent: "#FBBF24",
  text: "#F8FAFC",
  subText: "rgba(248,250,252,0.78)",
  borderColor: "rgba(255,255,255,0.22)",
  botBubble: "rgba(255,255,255,0.16)",
  link: gold,
};

/**
 * Leaves out `link`, which depends on the mode and role that only the caller knows. The picture is
 * tested first and gets fixed light text on a translucent dark ground, whatever the theme.
 */
function describeOther(
  colors: SemanticTokens,
  isOnPicture: boolean,
  isOnLight: boolean,
): Omit<BubbleColors, "link"> {
  const { accent, surfaceElevated } = colors;
  if (isOnPicture)
    return {
      accent,
      text: "#F8FAFC",
      subText: "rgba(248,250,252,0.78)",
      borderColor: "rgba(255,255,255,0.26)",
      botBubble: "rgba(255,255,255,0.16)",
      ground: "rgba(30,41,59,0.72)",
    };
  // Shared by both remaining cases, which differ only in text and border. On a light ground these
  // are fixed dark shades; otherwise they come from the theme.
  const paper = { accent, botBubble: surfaceElevated, ground: surfaceElevated };
  return isOnLight
    ? { ...paper, text: "#1F2937", subText: "#5B6B82", borderColor: "rgba(15,23,42,0.16)" }
    : { ...paper, text: colors.textPrimary, subText: colors.textSecondary, borderColor: colors.border };
}

/**
 * Tests the cases in the same order as `describeOther`, so composer and bubbles always agree on
 * the kind of background. A light gradient, for example, gives the ink #0F172A on nearly opaque
 * white, and a dark one the theme's `textPrimary` on `surface`.
 */
function describeGlass(colors: SemanticTokens, isOnPicture: boolean, isOnLight: boolean): ChatLook["glass"] {
  if (isOnPicture)
    return {
      ground: "rgba(15,23,42,0.58)",
      border: "rgba(255,255,255,0.2)",
      ink: "#F8FAFC",
      faint: "rgba(248,250,252,0.7)",
    };
  if (isOnLight)
    return {
      ground: "rgba(255,255,255,0.88)",
      border: "rgba(15,23,42,0.12)",
      ink: "#0F172A",
      faint: "#5B6B82",
    };
  const { surface, border, textPrimary, textSecondary } = colors;
  return { ground: surface, border, ink: textPrimary, faint: textSecondary };
}
