import hindi from "core/location/names/hi.json";
import russian from "core/location/names/ru.json";
import { readWords } from "core/words";
import { type Country, countries, distance, type Place, type Position, places } from "./places";

type Names = Record<string, string>;

/** Normalizes a name, so that spellings match: "Санкт-Петербург", "санкт петербург". */
const keyOf = (name: string): string => readWords(name).join(" ");

/** Cities by normalized name, largest first, and the names of each city. */
const cities = new Map<string, Place[]>();
const namesOfCities = new Map<Place, Set<string>>();

function learn(name: string, found: Place[]) {
  const key = keyOf(name);
  cities.set(key, [...new Set([...(cities.get(key) ?? []), ...found])]);
  for (const place of found) namesOfCities.set(place, (namesOfCities.get(place) ?? new Set()).add(name));
}

for (const place of [...places].sort((one, other) => one.rank - other.rank))
  for (const name of [place.name, ...place.also]) learn(name, [place]);
const translated = [hindi, russian].flatMap((names) => Object.entries<string>(names.cities));
for (const [english, name] of translated) learn(name, cities.get(keyOf(english)) ?? []);
// Some cities have two names in English and one in other languages: "Köln" and "Cologne".
for (const [english, name] of translated)
  if (!cities.has(keyOf(english))) learn(english, cities.get(keyOf(name)) ?? []);

function namesOfCountry({ name, also = [] }: Country): string[] {
  return [name, ...also, ...[hindi, russian].flatMap(({ countries }) => (countries as Names)[name] ?? [])];
}

const countriesByName = new Map(
  countries.flatMap((country) => namesOfCountry(country).map((name) => [keyOf(name), country] as const)),
);

export const findCountry = (wanted: string): Country | undefined => countriesByName.get(keyOf(wanted));

/** Finds a city by any of its names, alone or with its region: "Vrindavan, Mathura, India". */
export function findCity(wanted: string, countryName?: string): Place | undefined {
  const [first = "", ...around] = wanted.split(",");
  const found = cities.get(keyOf(wanted)) ?? cities.get(keyOf(first)) ?? [];
  const country = findCountry(countryName || (around.at(-1) ?? ""));
  return country ? found.find((place) => place.country.code === country.code) : found[0];
}

/** The name under which records store a city: "москва" becomes "Moscow". Unknown names stay as they are. */
export const nameCity = (typed: string): string => cities.get(keyOf(typed))?.[0]?.name ?? typed.trim();

/** A key for comparing cities, the same for all names of a city. */
export const townOf = (city = ""): string => keyOf(findCity(city)?.name ?? city.split(",")[0] ?? "");

/**
 * Returns a filter for cities that match the typed text, by any of their names. Text that is no city's full name
 * matches beginnings: "Моск" finds Moscow. "Омск" is one, so it doesn't find Tomsk.
 */
export function readCity(typed: string): (city?: string) => boolean {
  const [town, words] = [townOf(typed), readWords(typed)];
  if (!town) return () => true;
  if (findCity(typed)) return (city) => townOf(city) === town;
  return (city = "") => {
    const names = ` ${keyOf([city, ...namesOf(city)].join(" "))}`;
    return words.every((word) => names.includes(` ${word}`));
  };
}

/** All names of a city or country in all languages; empty if it is neither. */
export function namesOf(name: string): string[] {
  const country = findCountry(name);
  const names = (cities.get(keyOf(name)) ?? []).flatMap((place) => [...(namesOfCities.get(place) ?? [])]);
  return country ? [...names, ...namesOfCountry(country)] : names;
}

const searched = places.map((place) => {
  const names = [...(namesOfCities.get(place) ?? []), ...namesOfCountry(place.country)];
  return { place, text: ` ${keyOf(names.join(" "))}` };
});

/**
 * Autocomplete: places with a name in which each typed word begins a word. Nearest first, or without a position the
 * largest of each country.
 */
export function searchPlaces(typed: string, limit: number, near?: Position): Place[] {
  const words = readWords(typed);
  if (words.length === 0) return [];
  const found = searched
    .filter(({ text }) => words.every((word) => text.includes(` ${word}`)))
    .map(({ place }) => place);
  if (near) found.sort((one, other) => distance(near, one) - distance(near, other));
  else found.sort((one, other) => one.rank - other.rank);
  return found.slice(0, limit);
}

/** The city's name in this language, or the text itself if it is unknown. */
export function sayCity(typed: string, language: "en" | "ru" | "hi"): string {
  const english = nameCity(typed);
  const names: Record<string, Names> = { hi: hindi.cities, ru: russian.cities };
  return names[language]?.[english] ?? english;
}

/**
 * A map position for records that only know their city. Spreads them around the centre, so that the markers don't
 * cover each other.
 */
export function findSpot(city: string, id: number): Position | undefined {
  const town = findCity(city);
  const [direction, distance] = [2.4 * id, 0.006 * Math.sqrt(id % 60)];
  return (
    town && {
      latitude: town.latitude + distance * Math.sin(direction),
      longitude: town.longitude + distance * Math.cos(direction),
    }
  );
}
