import { Cinzel_400Regular } from "@expo-google-fonts/cinzel/400Regular";
import { Cinzel_700Bold } from "@expo-google-fonts/cinzel/700Bold";
import { NotoSansDevanagari_400Regular } from "@expo-google-fonts/noto-sans-devanagari/400Regular";
import { NotoSansDevanagari_600SemiBold } from "@expo-google-fonts/noto-sans-devanagari/600SemiBold";
import { NotoSansDevanagari_700Bold } from "@expo-google-fonts/noto-sans-devanagari/700Bold";
import { Nunito_400Regular } from "@expo-google-fonts/nunito/400Regular";
import { Nunito_600SemiBold } from "@expo-google-fonts/nunito/600SemiBold";
import { Nunito_700Bold } from "@expo-google-fonts/nunito/700Bold";
import { PlayfairDisplay_700Bold } from "@expo-google-fonts/playfair-display/700Bold";
import { useSyncExternalStore } from "react";

const devanagari = "U+0900-097F, U+1CD0-1CFF, U+200C-200D, U+20B9, U+25CC, U+A8E0-A8FF";

// `@font-face` rules only: a font is downloaded when a text needs it, and the text is visible meanwhile.
const style = document.createElement("style");
style.textContent = [
  face("Nunito", 400, Nunito_400Regular),
  face("Nunito", 600, Nunito_600SemiBold),
  face("Nunito", 700, Nunito_700Bold),
  face("Playfair Display", 700, PlayfairDisplay_700Bold),
  face("Cinzel", 400, Cinzel_400Regular),
  face("Cinzel", 700, Cinzel_700Bold),
  face("Noto Sans Devanagari", 400, NotoSansDevanagari_400Regular, devanagari),
  face("Noto Sans Devanagari", 600, NotoSansDevanagari_600SemiBold, devanagari),
  face("Noto Sans Devanagari", 700, NotoSansDevanagari_700Bold, devanagari),
].join("");
document.head.append(style);

// Browsers only retry a failed font when its rule is inserted again.
addEventListener("online", () => {
  if ([...document.fonts].some(({ status }) => status === "error")) document.head.append(style);
});

function face(family: string, weight: number, address: unknown, letters = "U+0-10FFFF"): string {
  return `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;src:url("${address}");unicode-range:${letters}}`;
}

/** The family with fallbacks for missing characters, and for the time while it loads. */
export const fontStack = (family: string): string =>
  `"${family}", "Noto Sans Devanagari", ${family === "Nunito" ? "system-ui, sans-serif" : "serif"}`;

let lateFonts = 0;
document.fonts.addEventListener("loadingdone", () => lateFonts++);

/** Number of times that a font has arrived late, which changes the height of texts. */
export const useLateFonts = (): number => useSyncExternalStore(watchFonts, () => lateFonts);

function watchFonts(listener: () => void) {
  document.fonts.addEventListener("loadingdone", listener);
  return () => document.fonts.removeEventListener("loadingdone", listener);
}
