/*
 * Builds the assistant's passages about the calendar, afresh for each question, from the reader's
 * place and time zone. A reader without a place gets none. The computed months pass through a
 * cache shared by all readers; names and city are put into words after it, so the cached
 * observances serve each language.
 */
import type { User } from "core/session/user";
import type { Core } from "../core/core";
import { writeDay } from "../core/days";
import { inEachLanguage, type Passage } from "../core/knowledge";
import type { Language } from "../core/texts";
import { sayCity } from "../outside/placeNames";
import type { ZonePlace } from "../outside/zonePlaces";
import { listObservances, type Observance } from "./lunarCalendar";

const day = 24 * 3_600_000;
const nextFast = {
  en: "When is the next Ekadashi?",
  ru: "Когда следующее экадаши?",
  hi: "अगली एकादशी कब है?",
};

/** The assistant's source for the calendar: the next fasts and commemorations where the reader lives. */
export function createCalendarSource(
  { accounts, clock }: Core,
  findPlace: (reader: User) => ZonePlace | undefined,
  nameOf: (observance: Observance, language: Language) => string,
) {
  /** A cache: the astronomy takes a while to compute and is the same for a whole city. */
  const months = new Map<string, Observance[]>();
  // Depends on month and coordinates alone, so readers in one city share an entry. At 200 entries
  // the map is emptied before the current result is put back, which bounds its size.
  function listMonth(month: string, place: ZonePlace): Observance[] {
    const key = `${month} ${place.latitude} ${place.longitude}`;
    const found = months.get(key) ?? listObservances(month, place);
    if (months.size === 200) months.clear();
    months.set(key, found);
    return found;
  }

  return (reader: User): Passage[] => {
    const place = findPlace(reader);
    if (!place) return [];
    const today = accounts.zoneOf(reader.ID).day(clock.now());
    const ahead = [0, 30, 60].map((days) =>
      new Date(Date.parse(today) + days * day).toISOString().slice(0, 7),
    );
    // On 1 May the offsets 0 and 30 both give May; without the Set its observances would appear
    // twice. Dates in this form sort as text, so today stays and earlier days go.
    const coming = [...new Set(ahead)]
      .flatMap((month) => listMonth(month, place))
      .filter(({ date }) => date >= today);
    const describe = (found: Observance[]) =>
      inEachLanguage((language) => {
        const days = found.map((one) => `${writeDay(one.date, language, "year")}: ${nameOf(one, language)}`);
        return [...days, `(${sayCity(place.name, language)})`].join("\n\n");
      });
    // The list runs by date, so the first three fasts are the nearest.
    const fasts = coming.filter(({ fast }) => fast).slice(0, 3);
    const others = coming.filter(({ fast }) => !fast);
    return [
      {
        id: "next-fast",
        kind: "day",
        title: nextFast,
        text: describe(fasts),
        names: ["ближайшее", "пост", "fast"],
      },
      ...others.map((one) => ({
        id: `${one.date}-${one.name[0].replaceAll(" ", "-")}`,
        kind: "day",
        title: inEachLanguage((language) => nameOf(one, language)),
        text: describe([one]),
      })),
    ];
  };
}
