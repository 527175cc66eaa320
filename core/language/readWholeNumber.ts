/** Digits, or groups of them with the same separator: "1 500", "1,500", and "25,00,000" as in India. */
const wholeNumber = /^\s*(\d+|[1-9]\d{0,2}([\s.,])(?:\d{2,3}\2)*\d{3})\D*$/;

/**
 * Parses a typed whole number. Words may follow: "1500 QMX", "2 guests". Returns undefined for anything else, such as
 * "12,50" or "up to 15".
 */
export function readWholeNumber(text: string): number | undefined {
  const digits = wholeNumber.exec(text)?.[1]?.replace(/\D/g, "");
  return digits && Number.isSafeInteger(Number(digits)) ? Number(digits) : undefined;
}

/** Whether a field has to be corrected: it isn't empty, but has no whole number either. */
export const isUnclearNumber = (text: string): boolean =>
  text.trim() !== "" && readWholeNumber(text) === undefined;
