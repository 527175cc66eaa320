import type { Translation } from "core/language/useTranslation";

/** Shortens "Sri Math" to "Sri Org.", but leaves the town "Mathura". */
export function shortenTraditionName(name: string): string {
  return name.replace(/\bmatha?\b/gi, "Org.").replace(/матх/gi, "Орг.");
}

/** Localized names of a tradition's filters, or a readable form of the key. */
export const nameFilters = (keys: readonly string[], find: Translation["find"]): string =>
  keys.map((key) => find(`portal.filters.${key}`) ?? writeFilterKey(key)).join(", ");

/** Readable form of a key without a translation: "temple_visits" becomes "Temple visits". */
export function writeFilterKey(key: string): string {
  const words = key.replaceAll("_", " ").trim();
  return words ? words[0]?.toUpperCase() + words.slice(1) : key;
}
