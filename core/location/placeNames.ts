import type { Language } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { log } from "core/log";
import { simplify } from "core/words";
import { useEffect } from "react";

interface Names {
  countries: Record<string, string>;
  cities: Record<string, string>;
}

/** Records hold places in English. From Unicode's CLDR, and the larger cities where most people live. */
const files: Record<Language, () => Promise<{ default: Names }>> = {
  en: async () => ({ default: { countries: {}, cities: {} } }),
  ru: () => import("./names/ru.json"),
  hi: () => import("./names/hi.json"),
};

export interface PlaceNames {
  /** Those without a name of their own in the language, or typed by hand, stay as they are. */
  country: (name?: string) => string;
  city: (name?: string) => string;
  /** Both, as far as they are known. */
  place: (from: { city?: string; country?: string }) => string;
  /** The same for a place with all that lies around it: "Moscow, Russia". */
  whole: (name?: string) => string;
  /** Places by the names that people read, in the order of their language. */
  inOrder: (places: string[]) => string[];
  /** How to keep a place that was typed by hand: "москва" as "Moscow". */
  keep: (typed: string) => string;
  /** What to ask a service that knows places in English: "Моск" leads to "Moscow". */
  inEnglish: (begin: string) => string;
}

function createNames(language: Language, { countries, cities }: Names): PlaceNames {
  const find = (names: Record<string, string>, name = "") =>
    (Object.hasOwn(names, name) && names[name]) || name;
  const all = [...Object.entries(cities), ...Object.entries(countries)];
  const nameEach = (part: string) => find(countries, find(cities, part));
  const { compare } = new Intl.Collator(language);
  return {
    country: (name) => find(countries, name),
    city: (name) => find(cities, name),
    place: ({ city, country }) => [find(cities, city), find(countries, country)].filter(Boolean).join(", "),
    whole: (name = "") => name.split(", ").map(nameEach).join(", "),
    inOrder: (places) => [...places].sort((one, other) => compare(nameEach(one), nameEach(other))),
    keep: (typed) => all.find(([, name]) => simplify(name) === simplify(typed))?.[0] ?? typed,
    inEnglish(begin) {
      const wanted = simplify(begin.trim());
      return all.find(([, name]) => wanted && simplify(name).startsWith(wanted))?.[0] ?? begin;
    },
  };
}

const asWritten = createNames("en", { countries: {}, cities: {} });
const loaded = createLiveValue<Partial<Record<Language, PlaceNames>>>({});

export async function loadPlaceNames(language: Language): Promise<PlaceNames> {
  const known = loaded.get()[language];
  if (known) return known;
  const names = createNames(language, (await files[language]()).default);
  loaded.set({ ...loaded.get(), [language]: names });
  return names;
}

/** Countries and cities as people call them in the language in force; in English until those names are loaded. */
export function usePlaceNames(): PlaceNames {
  const { language } = useTranslation();
  useEffect(() => {
    loadPlaceNames(language).catch((error) => log.failure("Failed to load the names of places:", error));
  }, [language]);
  return useLiveValue(loaded)[language] ?? asWritten;
}
