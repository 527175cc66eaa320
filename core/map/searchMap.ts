import { buildValue } from "platform/buildValues";
import type { MapMarker } from "./map.types";

/** Web maps, for devices without a map app. */
export const webMaps = () => `${buildValue("MAPS_WEB_URL") || "https://www.google.com"}/maps`;

/** URL of the web map for coordinates ("55.75,37.62") or a search text. */
export const searchMap = (place: string): string =>
  `${webMaps()}/search/?api=1&query=${encodeURIComponent(place).replaceAll("%2C", ",")}`;

/** URL with directions from the user's position. Markers with an approximate position are found by their address. */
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
