import { buildValue } from "platform/buildValues";
import type { MapMarker } from "./map.types";

/** The maps of the web, which open wherever nothing else does. */
export const webMaps = () => `${buildValue("MAPS_WEB_URL") || "https://www.google.com"}/maps`;

/** Where such a map shows a place: its coordinates ("55.75,37.62") or words. */
export const searchMap = (place: string): string =>
  `${webMaps()}/search/?api=1&query=${encodeURIComponent(place).replaceAll("%2C", ",")}`;

/** Where such a map leads to a point from here. What has no place of its own is found by its address. */
export function findDirections({
  latitude,
  longitude,
  isApproximate,
  title,
  subtitle,
  city,
}: MapMarker): string {
  const address = [...new Set([subtitle || title, city])].join(", ");
  const destination = isApproximate ? address : `${latitude},${longitude}`;
  return `${webMaps()}/dir/?api=1&destination=${encodeURIComponent(destination)}`;
}
