import { fontStyle } from "./fonts";

/** Titles that look carved. Where that font lacks the letters, the titles' usual one stands in for all. */
export const inscription = (text: string) =>
  fontStyle(/[^\u0020-\u024F]/.test(text) ? "Playfair Display" : "Cinzel", 700);
