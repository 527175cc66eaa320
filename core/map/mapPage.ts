/*
 * Writes the HTML page that `MapFrame` shows in a web view, with Leaflet, the tiles and the
 * drawing functions of a feature. The app runs calls such as `map.setView` in the page, and the
 * page answers with JSON messages through `post`. `MapFrame` compares the HTML as text to see
 * whether a new page has to load, so equal arguments must give equal text.
 */
import { API_BASE_URL } from "core/api/config";
import type { Language } from "core/language/languages";
import type { Theme } from "core/ui/useTheme";
import { buildValue } from "platform/buildValues";

export interface MapView {
  latitude: number;
  longitude: number;
  zoom: number;
}

/**
 * Each of these values is written into the page, so changing one gives a new page. That is why
 * `MapFrame` passes only the initial view and moves the map by a call later.
 */
interface Page {
  theme: Pick<Theme, "colors" | "dark">;
  view: MapView;
  tileUrl: string;
  /** For tile servers with labels, whose URL contains {language}. */
  language: Language;
  /** Functions that draw the layers, and the CSS for them. */
  script: string;
  styles: string;
}

/**
 * Filters apply from left to right: `invert` makes light tiles dark, and the later steps adjust
 * the colours of that result.
 */
const darkTiles = "brightness(0.6) invert(1) contrast(3) hue-rotate(200deg) saturate(0.3) brightness(0.7)";

/**
 * HTML page with the map. Its script can use `post` to send a message to the app, `map` (the Leaflet object), `canvas`
 * to draw lines on, and `showUser` to mark the user's position.
 */
export function writeMapPage({
  theme: { colors, dark },
  view,
  tileUrl,
  language,
  script,
  styles,
}: Page): string {
  // Without a build value, Leaflet comes from the API server. The integrity hashes below are the
  // same for both sources, so both must serve identical files.
  const library = buildValue("MAP_LIBRARY_URL") || `${API_BASE_URL}/outside/leaflet`;
  // The order of the scripts matters. The error listeners come first, to report failures in all
  // later ones. A library that fails to load doesn't reach them, as its error event doesn't
  // bubble, hence the check of `window.L`. The feature's script runs once `map`, `canvas` and
  // `showUser` exist, and before "mapReady", after which the app calls its functions. The first
  // `setView` precedes the "moveend" listener, so the initial bounds are sent by the last call.
  return `<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<script>
  const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const tellError = (error) => post({ type: "mapError", message: String(error) });
  addEventListener("error", ({ message }) => tellError(message));
  addEventListener("unhandledrejection", ({ reason }) => tellError(reason));
</script>
<link rel="stylesheet" href="${library}/leaflet.css" crossorigin
  integrity="sha256-p4NxAoJBhIIN+hmNHrzRCf9tD/miZyoHS5obTRR9BMY=">
<script src="${library}/leaflet.js" crossorigin
  integrity="sha256-20nQCchB9co0qIjJZRGuk2/Z9VM+kNiyxNV1lvTlZBo="></script>
<style>
  html, body, #map { height: 100%; margin: 0; background: ${colors.background} }
  /* The tiles would cover the default focus ring, and some markers have no size. */
  #map:focus-visible::after { content: ""; position: absolute; inset: 0; z-index: 1000; pointer-events: none }
  #map:focus-visible::after { border: 3px solid ${colors.focusRing} }
  .leaflet-marker-icon:focus-visible, .leaflet-marker-icon:focus-visible > div {
    outline: 3px solid ${colors.textPrimary}; outline-offset: 2px;
  }
  /* Not scaled with the font size, as it covers the map. */
  .leaflet-control-attribution { font-size: 11px }
  ${dark ? `.leaflet-tile-pane { filter: ${darkTiles} }` : ""}
  ${styles}
</style>
<div id="map"></div>
<script>
  if (!window.L) throw Error("leaflet_not_loaded");
  const map = L.map("map", { zoomControl: false, worldCopyJump: true }).setView([${view.latitude}, ${view.longitude}], ${view.zoom});
  map.attributionControl.setPrefix(false);
  L.tileLayer(${writeValue(tileUrl)}, {
    maxZoom: 19, language: "${language}", attribution: "&copy; OpenStreetMap, &copy; CartoDB",
  }).addTo(map);
  const tellBounds = () => {
    const box = map.getBounds();
    const bounds = { north: box.getNorth(), south: box.getSouth(), east: box.getEast(), west: box.getWest() };
    post({ type: "boundsChanged", bounds, zoom: map.getZoom() });
  };
  map.on("moveend", tellBounds);
  const canvas = L.canvas({ padding: 0.5 });
  let userMarker = null;
  function showUser(place) {
    userMarker?.remove();
    const look = { renderer: canvas, interactive: false, radius: 8, weight: 2, fillOpacity: 1 };
    const ink = { color: "${colors.textPrimary}", fillColor: "${colors.accent}" };
    userMarker = place && L.circleMarker([place.latitude, place.longitude], { ...look, ...ink }).addTo(map);
  }
  map.on("click", () => post({ type: "mapClick" }));
  ${script}
  post({ type: "mapReady" });
  tellBounds();
</script>`;
}

/** Serializes a value for an inline script. "<" is escaped, so that no text can close the script tag. */
export const writeValue = (value: unknown): string => JSON.stringify(value).replaceAll("<", "\\u003c");
