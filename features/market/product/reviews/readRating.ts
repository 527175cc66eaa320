import { readLeadingNumber } from "core/leadingNumber";

/** Reads a typed rating. Defaults to 5 if empty, undefined if it isn't from 1 to 5. */
export function readRating(typed: string): number | undefined {
  const rating = readLeadingNumber(typed || "5");
  return rating >= 1 && rating <= 5 ? rating : undefined;
}
