/*
 * Holds the script and the styles for the cafe map as strings that the map frame is given to run.
 * The script has two layers, one for cafes and one for city badges; the screen feeds them through
 * updateMarkers and updateClusters, and clicks go back through post. Only the zoom limit and the
 * theme's colours are filled in from this side, so the code inside the strings isn't type-checked
 * here.
 */
import type { Theme } from "core/ui/useTheme";

/** From this zoom level on, each cafe has its own marker. Below it, they are grouped by city. */
export const cafesZoom = 10;

/**
 * Each update clears its layer before drawing, so repeated data doesn't pile up. The clusters are
 * remembered because the badges are redrawn after every zoom, and cities without cafes are
 * skipped. showAround mirrors the cafe across the place to keep the place in the centre: with the
 * place at latitude 55 and the cafe at 57, the other corner is 2 * 55 - 57 = 53, and the middle of
 * 53 and 57 is 55. openAround does this only while the map hasn't moved, so a late answer doesn't
 * pull the view away from the user.
 */
export const drawCafes = `
  const markers = L.layerGroup().addTo(map);
  const badges = L.layerGroup().addTo(map);
  let clusters = [];
  const cup = '<svg viewBox="0 0 24 24"><path d="M10 2v2M14 2v2M6 2v2M16 8a1 1 0 0 1 1 1v8a4 4 0 0 1-4 4H7a4 4 0 0 1-4-4V9a1 1 0 0 1 1-1h14a4 4 0 1 1 0 8h-1"/></svg>';
  function put(layer, { latitude, longitude, title, city }, icon, message) {
    L.marker([latitude, longitude], { icon: L.divIcon(icon), title: title ?? city }).on("click", () => post(message)).addTo(layer);
  }
  function updateMarkers(cafes) {
    markers.clearLayers();
    for (const cafe of cafes)
      put(markers, cafe, { className: "cafe", html: cup, iconSize: [36, 36] }, { type: "markerClick", id: cafe.id });
    renderClusters();
  }
  function updateClusters(cities) {
    clusters = cities;
    renderClusters();
  }
  function renderClusters() {
    badges.clearLayers();
    if (map.getZoom() >= ${cafesZoom}) return;
    for (const city of clusters) {
      if (!city.cafeCount) continue;
      const message = { type: "clusterClick", lat: city.latitude, lng: city.longitude };
      put(badges, city, { className: "badge", html: String(city.cafeCount), iconSize: [40, 40] }, message);
    }
  }
  // With the place in the middle.
  function showAround({ place, cafe }) {
    const [latitude, longitude] = [2 * place.latitude - cafe.latitude, 2 * place.longitude - cafe.longitude];
    const corners = [[cafe.latitude, cafe.longitude], [latitude, longitude]];
    map.fitBounds(corners, { padding: [60, 60], maxZoom: 15 });
  }
  let hasMoved = false;
  map.on("movestart", () => { hasMoved = true; });
  function openAround(around) {
    if (!hasMoved) showAround(around);
  }
  map.on("zoomend", renderClusters);`;

/**
 * The diamond is a rotated pseudo-element behind the icon, so the cup itself stays upright. The
 * sizes belong to the 36-pixel marker in the script: 8 + 20 + 8 centres the cup.
 */
export const styleCafes = ({ colors, onAccent }: Theme) => `
  .cafe::before {
    content: ""; position: absolute; inset: 0; z-index: -1; border-radius: 12px; transform: rotate(45deg);
    background: linear-gradient(135deg, ${colors.accent}, ${colors.warning});
    border: 2px solid rgba(255, 255, 255, 0.85); box-sizing: border-box; box-shadow: 0 4px 12px ${colors.accentSoft};
  }
  .cafe svg {
    position: absolute; left: 8px; top: 8px; width: 20px; fill: none; stroke: ${colors.textPrimary};
    stroke-width: 2; stroke-linecap: round; stroke-linejoin: round;
  }
  .badge {
    display: grid; place-items: center; border-radius: 50%; box-sizing: border-box; color: ${onAccent};
    background: ${colors.accent}; border: 2px solid rgba(255, 255, 255, 0.85); font: 800 15px system-ui, sans-serif;
  }`;
