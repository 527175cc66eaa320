import type { Translation } from "core/language/useTranslation";
import type { PlaceNames } from "core/location/placeNames";
import type { SadhuSangaFacets } from "features/channels";

export type FacetKind = "city" | "language" | "topic";

export interface FacetOption {
  /** Lowercase, as sent to the server. */
  value: string;
  count: number;
}

export const plain = (value = ""): string => value.trim().toLowerCase();

/**
 * Options without duplicates, ignoring case, in the server's order. The user's own city is added on top if missing.
 */
export function listOptions(
  facets: SadhuSangaFacets | undefined,
  kind: FacetKind,
  ownCity?: string,
): FacetOption[] {
  const { cities = [], languages = [], topics = [] } = facets ?? {};
  const options = new Map<string, FacetOption>();
  for (const { value, count } of { city: cities, language: languages, topic: topics }[kind])
    if (plain(value) && !options.has(plain(value))) options.set(plain(value), { value: plain(value), count });
  const own = kind === "city" ? plain(ownCity) : "";
  return own && !options.has(own) ? [{ value: own, count: 0 }, ...options.values()] : [...options.values()];
}

/** Label of a filter value. */
export function labelFacet(
  value: string,
  kind: FacetKind,
  { find }: Pick<Translation, "find">,
  names: PlaceNames,
): string {
  const code = plain(value);
  if (kind === "language")
    return (code && find(`portal.sadhuSangaHub.languageLabels.${code}`)) || code.toUpperCase();
  return (kind === "city" && translateCity(code, names)) || code.charAt(0).toUpperCase() + code.slice(1);
}

/** Translates a city through its English name. Empty if there is no translation. */
export function translateCity(city: string, names: PlaceNames): string {
  const known = plain(city).replace(/(^|[\s-])\p{L}/gu, (start) => start.toUpperCase());
  const name = names.city(known);
  return name === known ? "" : name;
}
