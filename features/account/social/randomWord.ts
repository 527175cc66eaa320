import { getRandomBytes } from "platform/random";

const signs = "0123456789abcdefghijklmnopqrstuvwxyz";

/** Digits and letters that nobody can foresee. */
export function randomWord(length: number): string {
  let word = "";
  while (word.length < length) {
    // The last few values of a byte would make the first signs likelier than the others.
    for (const byte of getRandomBytes(length)) if (byte < 252) word += signs[byte % signs.length];
  }
  return word.slice(0, length);
}
