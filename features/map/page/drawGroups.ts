import type { Theme } from "core/ui/useTheme";

/** Zoom level from which single points are drawn. Below it there is one bubble per city. */
export const pointsZoom = 10;

/** Zoom level from which points aren't grouped any more. */
const nearest = 18;

/**
 * Script for the map page. Overlapping points are grouped into a circle with their number, which opens when pressed.
 * All are drawn on one canvas, because thousands of DOM elements would make scrolling slow.
 */
export const drawGroups = ({ colors }: Theme) => `
  const Pin = L.CircleMarker.extend({
    _updatePath() {
      const { _ctx: context, _drawing } = this._renderer;
      if (!_drawing || this._empty()) return;
      context.save();
      context.translate(this._point.x, this._point.y);
      this.options.draw(context);
      context.restore();
    },
  });
  const markersLayer = L.layerGroup().addTo(map);
  let markers = [];
  let groups = [];
  let opened = null;

  function updateMarkers(list) {
    markers = list;
    findGroups();
    renderMarkers();
  }
  function findGroups() {
    const zoom = map.getZoom();
    const reach = zoom < ${nearest} ? 40 : 1;
    // Spatial hash: groups by grid cell, and the offsets from a cell to its neighbours.
    const cells = new Map();
    const row = 2 ** 26;
    const around = [0, -1, 1, -row, row, -row - 1, -row + 1, row - 1, row + 1];
    groups = [];
    for (const marker of markers) {
      const at = map.project(placeOf(marker), zoom);
      const cell = Math.floor(at.y / reach) * row + Math.floor(at.x / reach);
      const group = around.map((step) => cells.get(cell + step)).find((near) => near?.at.distanceTo(at) < reach);
      if (group) group.members.push(marker);
      else {
        const begun = { at, members: [marker], key: marker.type + marker.id };
        groups.push(begun);
        if (!cells.has(cell)) cells.set(cell, begun);
      }
    }
  }
  function renderMarkers() {
    markersLayer.clearLayers();
    const zoom = map.getZoom();
    if (zoom < ${pointsZoom}) return;
    for (const group of groups) {
      const { at, members, key } = group;
      if (members.length === 1) putMarker(members[0], at);
      else if (key === opened || zoom >= ${nearest}) members.forEach((marker, i) => putMarker(marker, spread(at, i)));
      else putPin(at, (context) => drawCount(context, members.length), () => openGroup(group));
    }
  }
  function putMarker({ id, type }, at) {
    putPin(at, (context) => drawPoint(context, type), () => post({ type: "markerClick", id, markerType: type }));
  }
  function putPin(at, draw, press) {
    const look = { renderer: canvas, radius: 16, weight: 8, bubblingMouseEvents: false, draw };
    new Pin(map.unproject(at), look).on("click", press).addTo(markersLayer);
  }
  function drawDisc(context, radius, color, edge) {
    context.beginPath();
    context.arc(0, 0, radius, 0, 2 * Math.PI);
    context.shadowColor = "rgba(0, 0, 0, 0.3)";
    context.shadowBlur = 6;
    context.shadowOffsetY = 2;
    context.fillStyle = color;
    context.fill();
    context.shadowColor = "transparent";
    context.lineWidth = 2;
    context.strokeStyle = edge;
    context.stroke();
  }
  function drawPoint(context, type) {
    drawDisc(context, 15, colors[type] ?? "${colors.textSecondary}", "#FFF");
    if (!icons[type]) return;
    context.scale(0.68, 0.68);
    context.translate(-12, -12);
    context.lineCap = context.lineJoin = "round";
    context.strokeStyle = ink;
    context.stroke(new Path2D(icons[type]));
  }
  function drawCount(context, count) {
    drawDisc(context, 17, "${colors.surfaceElevated}", "${colors.accent}");
    context.fillStyle = "${colors.textPrimary}";
    context.font = "bold 13px system-ui, sans-serif";
    context.textAlign = "center";
    context.textBaseline = "middle";
    context.fillText(count, 0, 1);
  }
  // Sunflower spiral: compact, without overlaps.
  function spread(at, i) {
    const distance = 26 * Math.sqrt(i + 0.5);
    return at.add([Math.cos(i * 2.4) * distance, Math.sin(i * 2.4) * distance]);
  }
  function openGroup({ members, key }) {
    const box = L.latLngBounds(members.map(placeOf));
    const isOnePlace = box.getNorthEast().equals(box.getSouthWest());
    const zoom = Math.min(${nearest}, map.getBoundsZoom(box, false, L.point(80, 80)));
    if (!isOnePlace && zoom > map.getZoom()) return map.setView(box.getCenter(), zoom);
    opened = key;
    renderMarkers();
  }
  map.on("zoomend", () => {
    opened = null;
    findGroups();
    renderMarkers();
  });`;
