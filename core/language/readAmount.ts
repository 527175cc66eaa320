/** A comma or a point before three digits. */
const couldBeTwo = /^[1-9]\d{0,2}\.\d{3}$/;

/**
 * The amount that somebody typed: "1 500", "12,50" and "12.50" are read as people mean them. Gives nothing for what is no
 * amount, and for what could be two: "1,500" is a thousand and a half here, and one and a half there.
 */
export function readAmount(text: string): number | undefined {
  const digits = text.replace(/\s/g, "").replace(",", ".");
  if (!/^\d+(\.\d*)?$/.test(digits) || couldBeTwo.test(digits)) return undefined;
  const amount = Number(digits);
  return Number.isSafeInteger(Math.floor(amount)) ? amount : undefined;
}

/** An amount for a field, in the one way that `readAmount` reads back: "1.1250", for "1.125" could be two. */
export function writeAmount(amount: number): string {
  const text = String(amount);
  return couldBeTwo.test(text) ? `${text}0` : text;
}
