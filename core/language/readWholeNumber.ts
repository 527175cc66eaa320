/** Digits, or groups of them with the same separator: "1 500", "1,500", and "25,00,000" as in India. */
const wholeNumber = /^(\d+|[1-9]\d{0,2}([\s.,])(?:\d{2,3}\2)*\d{3})$/;

/** Parses a typed whole number. Returns undefined for anything else, such as "12,50", "up to 15" or "25k". */
export function readWholeNumber(text: string): number | undefined {
  const typed = text.trim();
  const number = wholeNumber.test(typed) ? Number(typed.replace(/\D/g, "")) : undefined;
  return Number.isSafeInteger(number) ? number : undefined;
}

/** Whether a field has to be corrected: it isn't empty, but has no whole number either. */
export const isUnclearNumber = (text: string): boolean =>
  text.trim() !== "" && readWholeNumber(text) === undefined;
