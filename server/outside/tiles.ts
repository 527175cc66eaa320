import { readFileSync } from "node:fs";
import path from "node:path";
import inHindi from "../../core/location/names/hi.json";
import inRussian from "../../core/location/names/ru.json";
import { type Country, type Place, places } from "./places";

/** Coordinates from 0 to 1 across the whole map. */
type Point = [x: number, y: number];

interface Frame {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const size = 256;

// The outlines of the continents, from Natural Earth (naturalearthdata.com), in the public domain.
const coasts: Point[][] = readFileSync(path.join(__dirname, "coasts.jsonl"), "utf8")
  .trim()
  .split("\n")
  .map((line) => {
    const numbers: number[] = JSON.parse(line);
    return numbers.flatMap((longitude, i) => (i % 2 ? [] : [project(longitude, numbers[i + 1] ?? 0)]));
  });

/** City names in other languages than English. */
const cities = new Map<string, Record<string, string>>([
  ["ru", inRussian.cities],
  ["hi", inHindi.cities],
]);

const countrySizes = new Map<Country, number>();
for (const { country } of places) countrySizes.set(country, (countrySizes.get(country) ?? 0) + 1);
const sizeOf = ({ country }: Place) => countrySizes.get(country) ?? 0;
const largestFirst = [...places].sort((one, other) => one.rank - other.rank || sizeOf(other) - sizeOf(one));

interface Label {
  name: string;
  at: Point;
  /** In pixels, including the dot. */
  width: number;
}

const labelHeight = 16;
const knownLabels = new Map<string, Label[]>();

/** An SVG tile of a plain world map: land, sea and city names, more of them at higher zoom levels. */
export function drawTile(zoom: number, column: number, row: number, language = "en"): string {
  const count = 2 ** zoom;
  const toTile = ([x, y]: Point) => [(x * count - column) * size, (y * count - row) * size].map(Math.round);
  const frame = {
    left: (column - 0.1) / count,
    top: (row - 0.1) / count,
    right: (column + 1.1) / count,
    bottom: (row + 1.1) / count,
  };
  const land = coasts
    .map((coast) => clip(coast, frame))
    .filter((coast) => coast.length > 2)
    .map((coast) => `M${coast.map((point) => toTile(point).join(" ")).join("L")}Z`);
  const names = findLabels(zoom, cities.has(language) ? language : "en").flatMap(({ name, at, width }) => {
    const [x = 0, y = 0] = toTile(at);
    // Labels that cross the edge are drawn on the neighbouring tile too.
    const isSeen = x + width > 0 && x < size + 3 && Math.abs(y - size / 2) < (size + labelHeight) / 2;
    return isSeen ? [drawName(name, x, y)] : [];
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${size} ${size}">
    <rect width="${size}" height="${size}" fill="#CBE0EA"/>
    <path d="${land.join("")}" fill="#F5F0E3" stroke="#B9CFD8"/>
    <path d="M0 .5H${size}M.5 0V${size}" stroke="#8A7F6A" stroke-opacity="0.12"/>
    <g font-family="sans-serif" font-size="12" fill="#5C5548">${names.join("")}</g>
  </svg>`;
}

/**
 * Where labels would overlap, the larger city wins. The result is the same for every tile, so labels that cross an
 * edge match.
 */
function findLabels(zoom: number, language: string): Label[] {
  const level = Math.min(zoom, 12); // beyond this level, labels no longer overlap
  const key = `${level} ${language}`;
  const known = knownLabels.get(key);
  if (known) return known;
  const namesPerCountry = level < 4 ? 0 : 2 ** (level - 4);
  const scale = 2 ** level * size;
  const labels: Label[] = [];
  for (const place of largestFirst.filter(({ rank }) => rank < namesPerCountry)) {
    const name = cities.get(language)?.[place.name] ?? place.name;
    const width = 12 + 7 * name.length;
    const at = project(place.longitude, place.latitude);
    const isCovered = labels.some((other) => {
      const [right, down] = [(at[0] - other.at[0]) * scale, (at[1] - other.at[1]) * scale];
      return Math.abs(down) < labelHeight && right < other.width && -right < width;
    });
    if (!isCovered) labels.push({ name, at, width });
  }
  knownLabels.set(key, labels);
  return labels;
}

function drawName(name: string, x: number, y: number): string {
  const text = name.replaceAll("&", "&amp;").replaceAll("<", "&lt;");
  return `<circle cx="${x}" cy="${y}" r="2.5"/><text x="${x + 6}" y="${y + 4}">${text}</text>`;
}

/** The Mercator projection of web maps, which ends before the poles. */
function project(longitude: number, latitude: number): Point {
  const sine = Math.sin((Math.max(-85, Math.min(85, latitude)) * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

/** Clips an outline to the frame, one side after the other. */
function clip(outline: Point[], { left, top, right, bottom }: Frame): Point[] {
  let points = cut(outline, 0, left, 1);
  points = cut(points, 0, right, -1);
  points = cut(points, 1, top, 1);
  return cut(points, 1, bottom, -1);
}

function cut(points: Point[], axis: 0 | 1, limit: number, side: 1 | -1): Point[] {
  return points.flatMap((point, i) => {
    const before = points.at(i - 1) ?? point;
    const isKept = (point[axis] - limit) * side >= 0;
    const wasKept = (before[axis] - limit) * side >= 0;
    if (isKept === wasKept) return isKept ? [point] : [];
    const part = (limit - before[axis]) / (point[axis] - before[axis]);
    const crossing: Point = [
      before[0] + (point[0] - before[0]) * part,
      before[1] + (point[1] - before[1]) * part,
    ];
    return isKept ? [crossing, point] : [crossing];
  });
}
