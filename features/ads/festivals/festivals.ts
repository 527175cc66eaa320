import { isNamedIn, simplify } from "core/words";
import type { FestivalItem } from "../adRecords";

/** Whether it goes on now. One without an end has not ended yet. */
export function isOngoing({ startAt, endAt = "" }: Pick<FestivalItem, "startAt" | "endAt">, now: number) {
  const isOver = Date.parse(endAt) < now; // never, where there is no end
  return Date.parse(startAt) <= now && !isOver;
}

/** "Name1, Name2 +3" */
export function truncatePreachers({ preachers }: Pick<FestivalItem, "preachers">): string {
  const names = preachers.map(({ name }) => name.trim()).filter(Boolean);
  const first = names.slice(0, 2).join(", ");
  return names.length > 2 ? `${first} +${names.length - 2}` : first;
}

/** An address, and the city where it doesn't name that itself, in the record's words or the reader's. */
export function writePlace(address: string, city: string, cityName: string): string {
  const isNamed = [city, cityName].some((name) => isNamedIn(name, address));
  return [address, isNamed ? "" : cityName].filter(Boolean).join(" • ");
}

/** What to look for on a map: "" when nobody has said where it is. */
export function findPlace({ venueLat, venueLng, venueAddress, city }: FestivalItem): string {
  if (venueLat !== undefined && venueLng !== undefined) return `${venueLat},${venueLng}`;
  return venueAddress.trim() || city.trim();
}

interface CityOption {
  value: string;
  /** 0 where nobody has counted. */
  count: number;
}

/** The person's own city first, then those where festivals are, each once. */
export function listCities(own: string | undefined, cities: CityOption[]): CityOption[] {
  const options = new Map<string, CityOption>();
  for (const { value, count } of [{ value: own ?? "", count: 0 }, ...cities]) {
    const [name, key] = [value.trim(), simplify(value.trim())];
    if (name && !options.has(key)) options.set(key, { value: name, count });
  }
  return [...options.values()];
}
