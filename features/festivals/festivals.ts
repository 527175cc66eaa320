import { isNamedIn, simplify } from "core/words";
import type { FestivalItem } from "./festivalRecords";

/** Whether a festival has begun and not ended. Without an end it goes on. */
export function isOngoing({ startAt, endAt = "" }: Pick<FestivalItem, "startAt" | "endAt">, now: number) {
  const isOver = Date.parse(endAt) < now; // false without an end
  return Date.parse(startAt) <= now && !isOver;
}

/** "Name1, Name2 +3" */
export function truncatePreachers({ preachers }: Pick<FestivalItem, "preachers">): string {
  const names = preachers.map(({ name }) => name.trim()).filter(Boolean);
  const first = names.slice(0, 2).join(", ");
  return names.length > 2 ? `${first} +${names.length - 2}` : first;
}

/** The address, followed by the city unless the address contains it, in the language of the record or the reader. */
export function writePlace(address: string, city: string, cityName: string): string {
  const isNamed = [city, cityName].some((name) => isNamedIn(name, address));
  return [address, isNamed ? "" : cityName].filter(Boolean).join(" • ");
}

/** The query for a map, "" if the place is unknown. */
export function findPlace({ venueLat, venueLng, venueAddress, city }: FestivalItem): string {
  if (venueLat !== undefined && venueLng !== undefined) return `${venueLat},${venueLng}`;
  return venueAddress.trim() || city.trim();
}

interface CityOption {
  value: string;
  /** Number of festivals, 0 if unknown. */
  count: number;
}

/** The user's own city, then those of the festivals, without duplicates. */
export function listCities(own: string | undefined, cities: CityOption[]): CityOption[] {
  const options = new Map<string, CityOption>();
  for (const { value, count } of [{ value: own ?? "", count: 0 }, ...cities]) {
    const [name, key] = [value.trim(), simplify(value.trim())];
    if (name && !options.has(key)) options.set(key, { value: name, count });
  }
  return [...options.values()];
}
