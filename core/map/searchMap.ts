import { buildValue } from "platform/buildValues";

/** The maps of the web, which open wherever nothing else does. */
export const webMaps = () => `${buildValue("MAPS_WEB_URL") || "https://www.google.com"}/maps`;

/** Where such a map shows a place: its coordinates ("55.75,37.62") or words. */
export const searchMap = (place: string): string =>
  `${webMaps()}/search/?api=1&query=${encodeURIComponent(place).replaceAll("%2C", ",")}`;
