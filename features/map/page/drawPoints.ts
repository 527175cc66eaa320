/*
 * Builds the script and the styles of the map page as strings. `drawPoints` writes the shared
 * constants first, then inserts the code of `drawGroups` and `drawCities`, and ends with the route
 * and the search marker. The inserted code reads `colors`, `icons`, `ink` and `placeOf` from this
 * script, and relies on the page for `L`, `map`, `canvas` and `post`. Theme colours are fixed once
 * the string is built, so another theme needs a new script. `drawRoute` takes longitude first and
 * swaps each pair for Leaflet: [13.4, 52.5] becomes [52.5, 13.4].
 */
import { writeValue } from "core/map/mapPage";
import { inkOnBright, type Theme } from "core/ui/useTheme";
import { colorOf, kinds } from "../kinds";
import { drawCities } from "./drawCities";
import { drawGroups } from "./drawGroups";

/** SVG paths in a 24 x 24 view box. */
const icons = {
  user: "M16 8a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM4 20a8 7 0 0 1 16 0",
  shop: "M4 11v9h16v-9M9 20v-5h6v5M5 4h14l2 5a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0z",
  ad: "M3 4v8l9 9 9-9-9-8zM8 9h.01",
  cafe: "M4 9h12v7a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4zM16 10h2a3 3 0 0 1 0 6h-2M7 3v2M10 3v2M13 3v2",
  pin: "M19 10c0 5-7 11-7 11s-7-6-7-11a7 7 0 0 1 14 0zM14.5 10a2.5 2.5 0 1 1-5 0 2.5 2.5 0 0 1 5 0z",
};

/** In dark mode the types have pale colours, on which white has too little contrast. */
const inkOf = ({ dark }: Theme) => (dark ? inkOnBright : "#FFFFFF");

/** Script for the map page. The app calls its functions, and receives messages about pressed points and cities. */
export const drawPoints = (theme: Theme) => `
  const colors = ${writeValue(Object.fromEntries(kinds.map(({ type }) => [type, colorOf(type, theme)])))};
  const icons = ${writeValue(icons)};
  const ink = "${inkOf(theme)}";
  const routeLayer = L.layerGroup().addTo(map);
  const searchLayer = L.layerGroup().addTo(map);

  const placeOf = ({ latitude, longitude }) => [latitude, longitude];
  ${drawGroups(theme)}
  ${drawCities(theme)}
  function drawRoute(coordinates) {
    clearRoute();
    const look = { renderer: canvas, interactive: false, color: "${theme.colors.accent}", weight: 4, opacity: 0.8 };
    const line = L.polyline(coordinates.map(([longitude, latitude]) => [latitude, longitude]), look);
    line.addTo(routeLayer).bringToBack();
    // Leaves room for the controls above the map.
    map.fitBounds(line.getBounds(), { paddingTopLeft: [50, 150], paddingBottomRight: [50, 250] });
  }
  function clearRoute() {
    routeLayer.clearLayers();
  }
  function showSearchMarker(latitude, longitude, title) {
    searchLayer.clearLayers();
    const html = '<svg class="search-pin" viewBox="0 0 24 24"><path d="' + icons.pin + '"/></svg>';
    const icon = L.divIcon({ className: "", html, iconSize: [32, 32], iconAnchor: [16, 32], popupAnchor: [0, -32] });
    const marker = L.marker([latitude, longitude], { icon, zIndexOffset: 1e6 }).addTo(searchLayer);
    marker.bindPopup(document.createTextNode(title)).openPopup();
  }
  map.on("click", () => searchLayer.clearLayers());`;

/**
 * The class names must match those set in `showSearchMarker` and `createBubble`. City icons have a
 * size of 0 x 0, so the translation by -50% is what centres a bubble on its city, whatever the
 * length of its name. From 51 points on, `createBubble` uses `textPrimary` as the background, and
 * `.many` changes the text to the theme's background colour to match.
 */
export const stylePoints = (theme: Theme) => `
  .search-pin {
    width: 32px; height: 32px; padding: 6px; box-sizing: border-box; border: 2px solid #FFF; border-radius: 50%;
    background: ${theme.colors.warning}; box-shadow: 0 2px 6px rgba(0, 0, 0, 0.3);
    fill: none; stroke: ${inkOf(theme)}; stroke-width: 2.2; stroke-linecap: round; stroke-linejoin: round;
  }
  .cluster-marker {
    position: absolute; transform: translate(-50%, -50%); min-width: 50px; box-sizing: border-box; padding: 6px 10px;
    border-radius: 10px; text-align: center; color: ${inkOf(theme)}; font: bold 14px/1.2 system-ui, sans-serif;
    box-shadow: 0 2px 6px rgba(0, 0, 0, 0.3);
  }
  .cluster-marker.many { color: ${theme.colors.background} }
  .cluster-city {
    max-width: 100px; overflow: hidden; white-space: nowrap; text-overflow: ellipsis; opacity: 0.9;
    font-size: 11px; font-weight: normal;
  }`;
