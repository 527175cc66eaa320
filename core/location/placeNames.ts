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

/** Place names by their English name, from Unicode's CLDR, with the larger cities of the users' countries. */
const loadNames = async (): Promise<Partial<Record<Language, Names>>> => {
  const [ru, hi] = await Promise.all([import("./names/ru.json"), import("./names/hi.json")]);
  return { ru: ru.default, hi: hi.default };
};

/** Translates places for display. Records store them as typed, in any language. */
export interface PlaceNames {
  /** Unknown names are returned as they are. */
  country: (name?: string) => string;
  city: (name?: string) => string;
  /** City and country, without the missing one. */
  place: (from: { city?: string; country?: string }) => string;
  /** An address, preceded by the city if it doesn't contain it: "Pune, 12 Temple Road". */
  street: (from: { city: string; address: string }) => string;
  /** Translates each part of a full name: "Moscow, Russia". */
  whole: (name?: string) => string;
  /** Sorted alphabetically by their translated names. */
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

/** Place names in the current language; in English until the translations are loaded. */
export function usePlaceNames(): PlaceNames {
  const { language } = useTranslation();
  useEffect(() => {
    loadPlaceNames(language).catch((error) => log.failure("Failed to load the names of places:", error));
  }, [language]);
  return useLiveValue(loaded)[language] ?? asWritten;
}
