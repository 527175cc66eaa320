import hindi from "core/location/names/hi.json";
import russian from "core/location/names/ru.json";
import { readWords } from "core/words";
import { type Country, countries, distance, type Place, type Position, places } from "./places";

type Names = Record<string, string>;

/** Names are the same however they are written: "Санкт-Петербург", "санкт петербург". */
const keyOf = (name: string): string => readWords(name).join(" ");

/** What is called so, the largest first, and under which names. */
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
// Some have two names in English and one in the others: "Köln" and "Cologne".
for (const [english, name] of translated)
  if (!cities.has(keyOf(english))) learn(english, cities.get(keyOf(name)) ?? []);

function namesOfCountry({ name, also = [] }: Country): string[] {
  return [name, ...also, ...[hindi, russian].flatMap(({ countries }) => (countries as Names)[name] ?? [])];
}

const countriesByName = new Map(
  countries.flatMap((country) => namesOfCountry(country).map((name) => [keyOf(name), country] as const)),
);

export const findCountry = (wanted: string): Country | undefined => countriesByName.get(keyOf(wanted));

/** By any of its names, alone or with what lies around it: "Vrindavan, Mathura, India". */
export function findCity(wanted: string, countryName?: string): Place | undefined {
  const [first = "", ...around] = wanted.split(",");
  const found = cities.get(keyOf(wanted)) ?? cities.get(keyOf(first)) ?? [];
  const country = findCountry(countryName || (around.at(-1) ?? ""));
  return country ? found.find((place) => place.country.code === country.code) : found[0];
}

/** A city as records keep it, where anybody knows it: "москва" as "Moscow". */
export const nameCity = (typed: string): string => cities.get(keyOf(typed))?.[0]?.name ?? typed.trim();

/** By which cities are compared: one text for all names of one. */
export const townOf = (city = ""): string => keyOf(findCity(city)?.name ?? city.split(",")[0] ?? "");

/**
 * Tells of cities whether somebody means them, by any of their names. What is no city yet may be the beginning of one:
 * "Моск" finds Moscow, "Омск" not Tomsk.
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

/** What people call a city or a country in each language, if it is one. */
export function namesOf(name: string): string[] {
  const country = findCountry(name);
  const names = (cities.get(keyOf(name)) ?? []).flatMap((place) => [...(namesOfCities.get(place) ?? [])]);
  return country ? [...names, ...namesOfCountry(country)] : names;
}

const searched = places.map((place) => {
  const names = [...(namesOfCities.get(place) ?? []), ...namesOfCountry(place.country)];
  return { place, text: ` ${keyOf(names.join(" "))}` };
});

/** Places in whose names each word begins one: the nearest first, or the largest of each country. */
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

/** A city as people call it who read this language, or as it was written. */
export function sayCity(typed: string, language: "en" | "ru" | "hi"): string {
  const english = nameCity(typed);
  const names: Record<string, Names> = { hi: hindi.cities, ru: russian.cities };
  return names[language]?.[english] ?? english;
}

/** Where to show something of which only the city is known. Around its middle many such things don't hide each other. */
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
