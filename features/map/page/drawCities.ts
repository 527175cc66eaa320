import type { Theme } from "core/ui/useTheme";
import { pointsZoom } from "./drawGroups";

/**
 * Script for the map page. At low zoom levels, each city is a bubble with the number of its points, in the colour of
 * the most frequent type.
 */
export const drawCities = ({ colors }: Theme) => `
  const clustersLayer = L.layerGroup().addTo(map);
  let savedClusters = [];
  let activeFilters = { user: true, shop: true, ad: true, cafe: true };

  function updateClusters(clusters) {
    savedClusters = clusters;
    renderClusters();
  }
  function setFilters(filters) {
    activeFilters = filters;
    renderClusters();
  }
  function renderClusters() {
    clustersLayer.clearLayers();
    if (map.getZoom() >= ${pointsZoom}) return;
    for (const { latitude: lat, longitude: lng, city, ...counted } of savedClusters) {
      const counts = ["cafe", "shop", "ad", "user"].map((type) => [type, activeFilters[type] ? counted[type + "Count"] : 0]);
      const total = counts.reduce((sum, [, count]) => sum + count, 0);
      if (!total) continue;
      const most = Math.max(...counts.map(([, count]) => count));
      const [type] = counts.find(([, count]) => count === most);
      const icon = L.divIcon({ className: "", html: createBubble(total, city, colors[type]), iconSize: [0, 0] });
      // Larger counts are drawn on top.
      const bubble = L.marker([lat, lng], { icon, title: city, zIndexOffset: total * 1000 }).addTo(clustersLayer);
      bubble.on("click", () => post({ type: "clusterClick", lat, lng, city }));
    }
  }
  function createBubble(total, city, color) {
    const bubble = document.createElement("div");
    const name = document.createElement("div");
    const isMany = total > 50;
    bubble.className = isMany ? "cluster-marker many" : "cluster-marker";
    bubble.style.background = isMany ? "${colors.textPrimary}" : color;
    name.className = "cluster-city";
    name.textContent = city;
    bubble.append(total, name);
    return bubble;
  }
  map.on("zoomend", renderClusters);`;
