import { isZone, unifyZone } from "core/language/wallTime";
import { findCity } from "./placeNames";
import { distance, type Place, readLines } from "./places";

export type ZonePlace = Pick<Place, "name" | "latitude" | "longitude">;

/** From the tz database (iana.org/time-zones), in the public domain. */
const zones = readLines<[zone: string, latitude: number, longitude: number]>("zones.jsonl");

let found: Map<string, ZonePlace> | undefined;

/** The place after which a time zone is named; undefined for zones without one, such as "UTC". */
export function findZonePlace(zone: string): ZonePlace | undefined {
  found ??= new Map(
    zones
      .filter(([zone]) => isZone(zone))
      .map(([zone, latitude, longitude]) => {
        const name = zone.split("/").at(-1)?.replaceAll("_", " ") ?? "";
        const city = findCity(name);
        const isThere = city && distance(city, { latitude, longitude }) < 100;
        return [unifyZone(zone), isThere ? city : { name, latitude, longitude }];
      }),
  );
  return isZone(zone) ? found.get(unifyZone(zone)) : undefined;
}
