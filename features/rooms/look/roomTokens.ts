/*
 * Holds the colours, fonts and lengths of the rooms' look. The light palette defines which names
 * exist, the type is derived from it, and the dark palette must satisfy that type. The look hook
 * asks for one palette per mode and builds its styles from it.
 */
import { Platform } from "react-native";

/** Accent colour of the rooms, in light and dark mode. */
const ROOM_CHAT_ACCENT = "#FF7A1A";

/**
 * The same in both modes. accentSoft spells out the accent in decimal (FF, 7A, 1A are 255, 122,
 * 26), so the two must change together, as must messageMine and its border in the dark palette.
 */
const shared = {
  accent: ROOM_CHAT_ACCENT,
  accentSoft: "rgba(255,122,26,0.14)",
  accentTextOnPrimary: "#FFFFFF",
  fontFamily: Platform.select({
    android: "sans-serif",
    web: 'System, "Noto Sans Devanagari"', // not every computer has a font for Sanskrit and Hindi
    default: "System",
  }),
  fontWeightSemibold: "600",
  fontWeightBold: "700",
} as const;

/**
 * A name added here must be added to the dark palette too, or it won't compile. The shadow must
 * stay in the form "#RRGGBB", because fade appends two hex digits for the opacity: 0.14 gives 36
 * of 255, so "#0B1220" becomes "#0B122024".
 */
const light = {
  ...shared,
  accentMuted: "#B8C2D1",
  canvas: "#F2F4F8",
  headerBorder: "#D8E0EA",
  headerTitle: "#0F172A",
  headerIcon: "#0F172A",
  headerActionButtonOpaque: "#EEF3F9",
  readerCard: "rgba(255,255,255,0.98)",
  readerCardOpaque: "#FFFFFF",
  readerCardBorder: "#D9E1EB",
  readerNavCard: "#F7FAFD",
  readerNavLabel: "#E7EDF5",
  readerDivider: "#D5DEEA",
  readerPrimaryText: "#111827",
  readerSecondaryText: "#475569",
  messageMine: "#FFF2E9",
  messageMineBorder: "#FFC18E",
  messageOther: "#FFFFFF",
  messageOtherBorder: "#D8E1ED",
  messageText: "#111827",
  messageMeta: "rgba(15,23,42,0.56)",
  avatarBg: "#EDF2F9",
  emptyCard: "#FFFFFF",
  emptyCardBorder: "#D8E1ED",
  inputBar: "#FFFFFF",
  inputBarOpaque: "#FFFFFF",
  inputBarBorder: "#D7DFEA",
  inputField: "#F6F8FC",
  inputFieldBorder: "#D5DEEA",
  inputText: "#0F172A",
  inputPlaceholder: "#6B7A90",
  shadow: "#0B1220",
  gradientTop: ["rgba(255,255,255,0.48)", "rgba(255,255,255,0.0)"],
} as const;

/** Colours by where they are used. */
export type RoomChatTokens = Record<
  Exclude<keyof typeof light, "gradientTop" | keyof typeof shared>,
  string
> &
  typeof shared & { gradientTop: readonly [string, string] };

/**
 * The annotation widens the light palette's literal colours to plain strings, so values may differ
 * here while the names may not. The shared values keep their literal types.
 */
const dark: RoomChatTokens = {
  ...shared,
  accentMuted: "#4B5563",
  canvas: "#0B1120",
  headerBorder: "#2B3A55",
  headerTitle: "#EAF0FF",
  headerIcon: "#EAF0FF",
  headerActionButtonOpaque: "#1F2F4B",
  readerCard: "rgba(15,23,42,0.95)",
  readerCardOpaque: "#0F172A",
  readerCardBorder: "#2A3A57",
  readerNavCard: "#162338",
  readerNavLabel: "#1E2E49",
  readerDivider: "#31435F",
  readerPrimaryText: "#EAF0FF",
  readerSecondaryText: "#C9D5EC",
  messageMine: "rgba(255,122,26,0.2)",
  messageMineBorder: "rgba(255,122,26,0.5)",
  messageOther: "#17263B",
  messageOtherBorder: "#2E3F5C",
  messageText: "#F2F6FF",
  messageMeta: "rgba(216,228,249,0.62)",
  avatarBg: "#1F2D46",
  emptyCard: "#0F172A",
  emptyCardBorder: "#2A3A57",
  inputBar: "#111C2F",
  inputBarOpaque: "#111C2F",
  inputBarBorder: "#2A3A57",
  inputField: "#17263B",
  inputFieldBorder: "#2E3F5C",
  inputText: "#F2F6FF",
  inputPlaceholder: "#A9B6D1",
  shadow: "#020617",
  gradientTop: ["rgba(148,163,184,0.18)", "rgba(15,23,42,0)"],
};

/**
 * Returns the same object on each call for a mode, so callers must not change it.
 */
export const getRoomChatVisualTokens = (isDark: boolean): RoomChatTokens => (isDark ? dark : light);

/** Lengths in points. */
export const ROOM_CHAT_DENSITY = {
  radiusSm: 14,
  radiusMd: 18,
  radiusLg: 20,
  radiusXl: 24,
  radiusPill: 999,
  spacingSm: 8,
  spacingMd: 12,
  spacingLg: 16,
  /** Share of the row. */
  messageMaxWidth: "82%",
  inputBarMinHeight: 60,
  inputSendButton: 46,
} as const;
