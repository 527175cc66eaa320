import type { Language } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { log } from "core/log";
import { isNamedIn } from "core/words";
import { useEffect } from "react";

interface Names {
  countries: Record<string, string>;
  cities: Record<string, string>;
}

/** What each place is called whose English name is known. From Unicode's CLDR, and the larger cities where most people live. */
const loadNames = async (): Promise<Partial<Record<Language, Names>>> => {
  const [ru, hi] = await Promise.all([import("./names/ru.json"), import("./names/hi.json")]);
  return { ru: ru.default, hi: hi.default };
};

/** Records hold places as somebody has typed them, in whichever language. */
export interface PlaceNames {
  /** Those that nobody knows by another name stay as they are. */
  country: (name?: string) => string;
  city: (name?: string) => string;
  /** Both, as far as they are known. */
  place: (from: { city?: string; country?: string }) => string;
  /** A street with its city, where it doesn't name that itself: "Pune, 12 Temple Road". */
  street: (from: { city: string; address: string }) => string;
  /** The same for a place with all that lies around it: "Moscow, Russia". */
  whole: (name?: string) => string;
  /** Places by the names that people read, in the order of their language. */
  inOrder: (places: string[]) => string[];
}

function createNames(language: Language, known: Partial<Record<Language, Names>> = {}): PlaceNames {
  const translate = (kind: keyof Names) => {
    const own = new Map(Object.entries(known[language]?.[kind] ?? {}));
    const all = Object.values(known).flatMap((names) => Object.entries(names[kind]));
    const english = new Map(all.map(([name, translated]) => [translated, name]));
    return (written = "") => {
      const name = english.get(written) ?? written;
      return own.get(name) ?? name;
    };
  };
  const [country, city] = [translate("countries"), translate("cities")];
  const nameEach = (part: string) => country(city(part));
  const whole = (name = "") => name.split(", ").map(nameEach).join(", ");
  const { compare } = new Intl.Collator(language);
  return {
    country,
    city,
    place: (from) => [city(from.city), country(from.country)].filter(Boolean).join(", "),
    street({ city: written, address }) {
      const isNamed = [written, city(written)].some((name) => isNamedIn(name, address));
      return [isNamed ? "" : city(written), whole(address.trim())].filter(Boolean).join(", ");
    },
    whole,
    inOrder: (places) => [...places].sort((one, other) => compare(nameEach(one), nameEach(other))),
  };
}

const asWritten = createNames("en");
const loaded = createLiveValue<Partial<Record<Language, PlaceNames>>>({});

export async function loadPlaceNames(language: Language): Promise<PlaceNames> {
  const known = loaded.get()[language];
  if (known) return known;
  const names = createNames(language, await loadNames());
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
