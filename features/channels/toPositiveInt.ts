/** Reads a typed id or count: "2.7" is 2, anything that isn't a number above 0 is 0. */
export function toPositiveInt(value: unknown): number {
  const number = typeof value === "string" ? Number(value) : value;
  return typeof number === "number" && Number.isFinite(number) ? Math.max(0, Math.trunc(number)) : 0;
}
