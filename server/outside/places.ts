import { readFileSync } from "node:fs";
import path from "node:path";

export interface Country {
  code: string;
  name: string;
  /** Other names that people use for it. */
  also?: string[];
  capital?: string;
}

export interface Place {
  name: string;
  latitude: number;
  longitude: number;
  country: Country;
  /** 0 for the largest of its country. */
  rank: number;
}

type Line = Country & { cities: [name: string, latitude: number, longitude: number][] };

// The larger cities of each country, the largest first, and among those of India the places of pilgrimage.
// From GeoNames (geonames.org), CC BY 4.0.
const lines: Line[] = readFileSync(path.join(__dirname, "places.jsonl"), "utf8")
  .trim()
  .split("\n")
  .map((line) => JSON.parse(line));

export const countries: Country[] = lines.map(({ cities, ...country }) => country);

export const places: Place[] = lines.flatMap(({ cities, ...country }) =>
  cities.map(([name, latitude, longitude], rank) => ({ name, latitude, longitude, country, rank })),
);

export function findCountry(wanted: string): Country | undefined {
  const isWanted = (name: string) => name.toLowerCase() === wanted.trim().toLowerCase();
  return countries.find(({ name, also = [] }) => [name, ...also].some(isWanted));
}

/** Places whose name, or a word of it, begins with the text: the nearest first, or the largest of each country. */
export function searchPlaces(text: string, limit: number, near?: Position): Place[] {
  const wanted = plain(text.trim());
  if (!wanted) return [];
  const found = places.filter(({ name, country }) =>
    plain(` ${name}, ${country.name}`).includes(` ${wanted}`),
  );
  if (near) found.sort((one, other) => distance(near, one) - distance(near, other));
  else found.sort((one, other) => one.rank - other.rank);
  return found.slice(0, limit);
}

/** The place that people there would name, or nothing in the middle of an ocean. */
export function nearestPlace(position: Position): Place | undefined {
  let nearest: Place | undefined;
  let shortest = 300;
  for (const place of places) {
    // A degree of latitude has 111 km: most places are ruled out without trigonometry.
    if (Math.abs(place.latitude - position.latitude) * 111 > shortest) continue;
    const away = distance(position, place);
    if (away < shortest) [nearest, shortest] = [place, away];
  }
  return nearest;
}

/** Where to show something of which only the city is known. Around its middle many such things don't hide each other. */
export function findSpot(city: string, id: number): Position | undefined {
  const town = places.find(({ name }) => name.toLowerCase() === city.trim().toLowerCase());
  const [direction, distance] = [2.4 * id, 0.006 * Math.sqrt(id % 60)];
  return (
    town && {
      latitude: town.latitude + distance * Math.sin(direction),
      longitude: town.longitude + distance * Math.cos(direction),
    }
  );
}

export interface Position {
  latitude: number;
  longitude: number;
}

/** In kilometres, along the surface of the earth. */
export function distance(from: Position, to: Position): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (angle: number) => Math.sin(radians(angle) / 2) ** 2;
  const across = half(to.latitude - from.latitude);
  const along = half(to.longitude - from.longitude);
  const narrowing = Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude));
  return 2 * 6371 * Math.asin(Math.sqrt(across + narrowing * along));
}

function plain(text: string): string {
  return text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase();
}
