/** A tradition or a kind of place, as the server writes it, in the reader's words. */
export function getQuickFilterLabel(
  group: "tradition" | "placeType",
  value: string,
  find: (key: string) => string | undefined,
): string {
  return find(`dhama.filterValues.${group}.${value.replaceAll("_", "-")}`) ?? humanizeDhamaValue(value);
}

/** "sacred_river--bank" gives "Sacred River Bank". */
export const humanizeDhamaValue = (value: string): string =>
  value
    .replace(/[_\-\s]+/g, " ")
    .trim()
    .replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/** "Puri, Odisha", or what is known of it. */
export const whereIs = ({ city, state }: { city: string; state: string }): string =>
  [city, state].filter(Boolean).join(", ");
