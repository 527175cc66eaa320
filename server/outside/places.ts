import { readFileSync } from "node:fs";
import path from "node:path";

export interface Country {
  code: string;
  name: string;
  /** Alternative names. */
  also?: string[];
  capital?: string;
}

export interface Place {
  name: string;
  latitude: number;
  longitude: number;
  country: Country;
  /** Rank by size within the country, 0 for the largest city. */
  rank: number;
  /** Alternative names. */
  also: string[];
}

type City = [name: string, latitude: number, longitude: number, also?: string[]];

// The larger cities of each country, largest first, and for India the places of pilgrimage too. From GeoNames
// (geonames.org), CC BY 4.0.
const lines = readLines<Country & { cities: City[] }>("places.jsonl");

export function readLines<Line>(file: string): Line[] {
  const text = readFileSync(path.join(__dirname, file), "utf8").trim();
  return text.split("\n").map((line) => JSON.parse(line));
}

export const countries: Country[] = lines.map(({ cities, ...country }) => country);

export const places: Place[] = lines.flatMap(({ cities, ...country }) =>
  cities.map(([name, latitude, longitude, also = []], rank) => ({
    name,
    latitude,
    longitude,
    country,
    rank,
    also,
  })),
);

/** The nearest place within 300 km, or undefined. */
export function nearestPlace(position: Position): Place | undefined {
  let nearest: Place | undefined;
  let shortest = 300;
  for (const place of places) {
    // A degree of latitude is 111 km: this rules out most places without trigonometry.
    if (Math.abs(place.latitude - position.latitude) * 111 > shortest) continue;
    const away = distance(position, place);
    if (away < shortest) [nearest, shortest] = [place, away];
  }
  return nearest;
}

export interface Position {
  latitude: number;
  longitude: number;
}

/** Great-circle distance in km. */
export function distance(from: Position, to: Position): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (angle: number) => Math.sin(radians(angle) / 2) ** 2;
  const across = half(to.latitude - from.latitude);
  const along = half(to.longitude - from.longitude);
  const narrowing = Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude));
  return 2 * 6371 * Math.asin(Math.sqrt(across + narrowing * along));
}
