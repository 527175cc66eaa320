/** A separator before three digits: decimal or thousands? */
const couldBeTwo = /^[1-9]\d{0,2}\.\d{3}$/;

/**
 * Parses a typed amount: "1 500", "12,50" and "12.50". Returns undefined if it is invalid or ambiguous: "1,500" is 1500
 * in some countries and 1.5 in others.
 */
export function readAmount(text: string): number | undefined {
  const digits = text.replace(/\s/g, "").replace(",", ".");
  if (!/^\d+(\.\d*)?$/.test(digits) || couldBeTwo.test(digits)) return undefined;
  const amount = Number(digits);
  return Number.isSafeInteger(Math.floor(amount)) ? amount : undefined;
}

/** Formats an amount for a field so that `readAmount` parses it: "1.1250", as "1.125" would be ambiguous. */
export function writeAmount(amount: number): string {
  const text = String(amount);
  return couldBeTwo.test(text) ? `${text}0` : text;
}
