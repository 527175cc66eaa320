/** The whole number with which a text begins: "42 (beta)" gives 42. Gives 0 when there is none above that. */
export function readLeadingNumber(value: unknown): number {
  return Math.max(Number.parseInt(String(value), 10) || 0, 0);
}
