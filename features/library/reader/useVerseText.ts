/*
 * Derives the text styles of a verse from the stored size and weight. The four parts scale
 * together from one base size, and each has its own line height factor.
 */
import { useStoredValue } from "core/query/useStoredValue";
import { fontStyle } from "core/theme/fonts";
import { fontStack } from "platform/fonts";
import { Platform } from "react-native";
import { readerFontBold, readerFontSize, toOfferedSize } from "./readerFont";

export type VerseText = ReturnType<typeof useVerseText>;

/** Text styles for the parts of a verse, with the selected font size and weight. */
export function useVerseText(isSerif: boolean) {
  // The default covers the time when no value is available yet. A stored 34 is above the offered
  // range, so the library shows 16.
  const [stored = readerFontSize.initial] = useStoredValue(readerFontSize);
  const [isBold = false] = useStoredValue(readerFontBold);
  const size = toOfferedSize(stored);
  // The bold setting affects the parts built on this style. The translation is always 700.
  const plain = fontStyle("Nunito", isBold ? 700 : 400);
  return {
    sanskrit: { ...plain, ...measure(size + 4, 1.7) },
    translit: { ...plain, ...measure(size, 1.55), fontStyle: "italic" },
    translation: { ...fontStyle("Nunito", 700), ...measure(size + 2, 1.5) },
    purport: { ...plain, ...(isSerif && { fontFamily: serif }), ...measure(size, 1.65) },
  } as const;
}

/**
 * Rounds to whole points: at base size 16, Sanskrit is 20 with a line height of 34, and the
 * commentary is 16 with 26 (26.4 rounded).
 */
const measure = (fontSize: number, line: number) => ({ fontSize, lineHeight: Math.round(fontSize * line) });

/** Serif font of this platform. */
const serif = Platform.OS === "android" ? "serif" : fontStack("Georgia");
