import { useDarkMode } from "core/settings/SettingsProvider";
import { StyleSheet, type TextStyle } from "react-native";
import { getRoomChatVisualTokens, ROOM_CHAT_DENSITY, type RoomChatTokens } from "./roomTokens";

/** Styles that the components of a room share. */
function createRoomChatStyles(tokens: RoomChatTokens, density: typeof ROOM_CHAT_DENSITY) {
  const { fontFamily, fontWeightSemibold, fontWeightBold, shadow } = tokens;
  /** Font size and line height. */
  const text = (fontSize: number, lineHeight: number, fontWeight?: TextStyle["fontWeight"]): TextStyle => ({
    fontFamily,
    fontSize,
    lineHeight,
    fontWeight: fontWeight ?? "400",
  });
  return {
    text,
    semibold: (size: number, line: number) => text(size, line, fontWeightSemibold),
    bold: (size: number, line: number) => text(size, line, fontWeightBold),
    ...StyleSheet.create({
      /** The main buttons: joining and sending. */
      raised: { boxShadow: `0 6px 10px ${fade(shadow, 0.14)}` },
      /** Elements that float above all others. */
      floating: { boxShadow: `0 12px 22px ${fade(shadow, 0.12)}` },
      card: {
        borderRadius: density.radiusXl,
        borderWidth: 1,
        borderColor: tokens.readerCardBorder,
        backgroundColor: tokens.readerCardOpaque,
        boxShadow: `0 12px 22px ${fade(shadow, 0.12)}`,
      },
    }),
  };
}

/** Adds an opacity to a colour "#RRGGBB". */
const fade = (color: string, opacity: number): string =>
  `${color}${Math.round(opacity * 255)
    .toString(16)
    .padStart(2, "0")}`;

const build = (isDark: boolean) => {
  const colors = getRoomChatVisualTokens(isDark);
  return { isDark, colors, styles: createRoomChatStyles(colors, ROOM_CHAT_DENSITY) };
};
const looks = { light: build(false), dark: build(true) };

/** Rooms look the same for every role: only light and dark mode differ. */
export const useRoomLook = () => looks[useDarkMode() ? "dark" : "light"];
