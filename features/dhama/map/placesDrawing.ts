/** Uses `textContent`, so that names can't inject HTML. */
export const drawPlaces = `
  map.attributionControl.setPosition("bottomleft");
  const pins = L.layerGroup().addTo(map);
  function updatePlaces(places) {
    pins.clearLayers();
    for (const { slug, title, where, latitude, longitude } of places) {
      const words = document.createElement("div");
      const name = document.createElement("b");
      name.textContent = title;
      words.append(name, where);
      L.marker([latitude, longitude], { title, alt: title })
        .bindPopup(words)
        .on("click", () => post({ type: "select", slug }))
        .addTo(pins);
    }
  }`;

/**
 * The popup holds a bold title followed directly by plain text, so `display: block` on `b` is what
 * puts `where` on its own line. The filter recolours Leaflet's marker image in CSS, which avoids
 * supplying another image.
 */
export const stylePlaces = `
  .leaflet-popup-content { font: 14px system-ui, sans-serif }
  .leaflet-popup-content b { display: block; font-weight: 700; margin-bottom: 4px }
  img.leaflet-marker-icon { filter: hue-rotate(172deg) saturate(1.6) brightness(1.1) }`;
