/**
 * Parses the whole number at the start of a text: "42 (beta)" becomes 42. Returns 0 if there is none, or a negative
 * one.
 */
export function readLeadingNumber(value: unknown): number {
  return Math.max(Number.parseInt(String(value), 10) || 0, 0);
}
