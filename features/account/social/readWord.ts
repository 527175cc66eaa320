/** A setting or an answer that holds something. Builds and servers also write the words "undefined" and "null". */
export function readWord(value: unknown): string {
  const word = typeof value === "string" ? value.trim() : "";
  return word === "undefined" || word === "null" ? "" : word;
}
