import { getRandomBytes } from "platform/random";

const signs = "0123456789abcdefghijklmnopqrstuvwxyz";

/** Returns unpredictable digits and letters. */
export function randomWord(length: number): string {
  let word = "";
  while (word.length < length) {
    // Skips the last few values of a byte, which would make the first characters more likely.
    for (const byte of getRandomBytes(length)) if (byte < 252) word += signs[byte % signs.length];
  }
  return word.slice(0, length);
}
