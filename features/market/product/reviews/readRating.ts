import { readLeadingNumber } from "core/leadingNumber";

/** The stars that somebody typed: 5 when nothing, and none when it isn't 1 to 5. */
export function readRating(typed: string): number | undefined {
  const rating = readLeadingNumber(typed || "5");
  return rating >= 1 && rating <= 5 ? rating : undefined;
}
