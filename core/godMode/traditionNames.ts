import type { Translation } from "core/language/useTranslation";

/** "Sri Math" is shown as "Sri Org.", while "Mathura" stays a town. */
export function shortenTraditionName(name: string): string {
  return name.replace(/\bmatha?\b/gi, "Org.").replace(/матх/gi, "Орг.");
}

/** The names of the filters that go with an organisation, in the person's language where there are texts for them. */
export const nameFilters = (keys: readonly string[], find: Translation["find"]): string =>
  keys.map((key) => find(`portal.filters.${key}`) ?? writeFilterKey(key)).join(", ");

/** The readable form of a key that has no text: "temple_visits" gives "Temple visits". */
export function writeFilterKey(key: string): string {
  const words = key.replaceAll("_", " ").trim();
  return words ? words[0]?.toUpperCase() + words.slice(1) : key;
}
