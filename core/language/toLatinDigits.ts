const zero = "०".charCodeAt(0);

/** Converts the digits of Hindi keyboards: "१५" becomes "15". */
export const toLatinDigits = (text: string): string =>
  text.replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - zero));
