/**
 * Returns a trimmed setting or response value. The texts "undefined" and "null", which builds and servers write, count
 * as empty.
 */
export function readWord(value: unknown): string {
  const word = typeof value === "string" ? value.trim() : "";
  return word === "undefined" || word === "null" ? "" : word;
}
