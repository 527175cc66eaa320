/*
 * Helpers for drawing the map: looks of markers, texts for distances and the box around a visible
 * region. They hold no state and send no requests; `mapService` passes them on to its callers.
 */
import { getFormat } from "core/language/formats";
import { i18n } from "core/language/i18n";
import { type Language, normalizeLanguage } from "core/language/languages";

/** Centre of the visible area, and its size in degrees. */
interface Region {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface BoundingBox {
  latMin: number;
  latMax: number;
  lngMin: number;
  lngMax: number;
}

/**
 * A map, not an object, as the type may be any string: "constructor" finds nothing here and gets
 * `otherMark`.
 */
const marks = new Map([
  ["user", { icon: "account", color: "#7C3AED" }],
  ["shop", { icon: "store", color: "#059669" }],
  ["ad", { icon: "tag", color: "#DC2626" }],
  ["cafe", { icon: "coffee", color: "#EA580C" }],
]);
const otherMark = { icon: "map-marker", color: "#6B7280" };

const units: Record<Language, { metres: string; kilometres: string }> = {
  en: { metres: "m", kilometres: "km" },
  ru: { metres: "м", kilometres: "км" },
  hi: { metres: "मी", kilometres: "कि॰मी॰" },
};

export const getMarkerIcon = (type: string): string => (marks.get(type) ?? otherMark).icon;
export const getMarkerColor = (type: string): string => (marks.get(type) ?? otherMark).color;

/** Whether the zoom is close enough to show a cluster for each city. */
export const shouldShowClusters = (zoom: number): boolean => zoom > 5;

export const getNormalizedLanguage = (): Language => normalizeLanguage(i18n.language) ?? "en";

/** Components pass the current language, so that the text updates with it. */
export function formatDistance(kilometres: number, language = getNormalizedLanguage()): string {
  const unit = units[language];
  // The unit is chosen before rounding, so 0.9996 km becomes "1000 m", while exactly 1 is already
  // shown in kilometres.
  return kilometres < 1
    ? `${Math.round(kilometres * 1000)} ${unit.metres}`
    : `${getFormat(language).decimal(kilometres)} ${unit.kilometres}`;
}

export function regionToBoundingBox({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
}: Region): BoundingBox {
  // The deltas span the whole area, so half goes to each side: latitude 27 with a delta of 2 gives
  // 26 to 28.
  return {
    latMin: latitude - latitudeDelta / 2,
    latMax: latitude + latitudeDelta / 2,
    lngMin: longitude - longitudeDelta / 2,
    lngMax: longitude + longitudeDelta / 2,
  };
}
