import { fontStyle } from "./fonts";

/** Font for decorative titles. Texts with characters that Cinzel lacks use Playfair Display entirely. */
export const inscription = (text: string) =>
  fontStyle(/[^\u0020-\u024F]/.test(text) ? "Playfair Display" : "Cinzel", 700);
