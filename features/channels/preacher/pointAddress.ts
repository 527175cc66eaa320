import { searchMap } from "core/map/searchMap";
import type { RoadmapPoint } from "../channelRecords";

type Place = Pick<RoadmapPoint, "mapUrl" | "latitude" | "longitude" | "city" | "address">;

/** Map link of a stop. Empty if it has no location. */
export function findPointAddress({ mapUrl, latitude, longitude, city, address }: Place): string {
  if (mapUrl.trim()) return mapUrl.trim();
  if (latitude !== undefined && longitude !== undefined) return searchMap(`${latitude},${longitude}`);
  const words = `${city} ${address}`.trim();
  return words && searchMap(words);
}
