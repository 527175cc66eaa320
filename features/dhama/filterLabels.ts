/** Returns the translated label of a tradition or place type. */
export function getQuickFilterLabel(
  group: "tradition" | "placeType",
  value: string,
  find: (key: string) => string | undefined,
): string {
  return find(`dhama.filterValues.${group}.${value.replaceAll("_", "-")}`) ?? humanizeDhamaValue(value);
}

/** Converts an untranslated value: "sacred_river--bank" becomes "Sacred River Bank". */
export const humanizeDhamaValue = (value: string): string =>
  value
    .replace(/[_\-\s]+/g, " ")
    .trim()
    .replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/** Formats the location: "Puri, Odisha". Missing parts are omitted. */
export const whereIs = ({ city, state }: { city: string; state: string }): string =>
  [city, state].filter(Boolean).join(", ");
