import type { Position } from "../outside/places";
import {
  commemorations,
  ekadashis,
  extraEkadashis,
  type fastRules,
  type mahadvadashis,
  type Name,
} from "./names";
import { findDaylight, findElongation, findMoonAt, findSunAmongStars } from "./sky";

const minute = 60_000;
/** Calendar days are represented by their midnight in UTC. */
const day = 24 * 60 * minute;

export interface Observance {
  /** "2027-01-05" */
  date: string;
  name: Name;
  eventType: "ekadashi" | "mahadvadashi" | "appearance" | "disappearance";
  rule: keyof typeof fastRules;
  fast?: { kind?: Mahadvadashi; start: number; paranaStart: number; paranaEnd: number };
}

type Mahadvadashi = keyof typeof mahadvadashis;
type Undated = Omit<Observance, "date">;

/** The observances of a month ("2027-01") at a place, computed from the positions of sun and moon there. */
export function listObservances(month: string, place: Position): Observance[] {
  const first = Date.parse(`${month}-01`);
  const days = Array.from({ length: 31 }, (_, index) => first + index * day);
  return days.flatMap((midnight) => {
    const date = new Date(midnight).toISOString().slice(0, 10);
    if (!date.startsWith(month)) return [];
    const kept = [findFast(midnight, place) ?? [], findCommemorations(midnight, place)].flat();
    return kept.map((observance) => ({ date, ...observance }));
  });
}

function findFast(midnight: number, place: Position): Undated | undefined {
  const begin = [midnight, midnight - day].find((other) => isFirstDawn(other, place));
  if (begin === undefined) return undefined;
  const { kind, wait } = findMahadvadashi(begin, place);
  if (begin + wait * day !== midnight) return undefined;

  const { sunrise } = findDaylight(midnight, place);
  const { index, isExtra } = findLunarMonth(sunrise);
  const isBright = lunarDayAt(sunrise) <= 15;
  return {
    name: (isExtra ? extraEkadashis : ekadashis[index])?.[isBright ? 0 : 1] as Name,
    eventType: kind ? "mahadvadashi" : "ekadashi",
    rule: "ekadashi",
    fast: { kind, start: sunrise, ...findParana(midnight + day, isBright ? 12 : 27, place) },
  };
}

/**
 * Whether this is the day of the fast: the first whose dawn, 96 minutes before sunrise, lies in the eleventh lunar
 * day.
 */
function isFirstDawn(midnight: number, place: Position): boolean {
  const dawn = (date: number) => dayOfHalf(lunarDayAt(findDaylight(date, place).sunrise - 96 * minute));
  return dawn(midnight - day) < 11 && dawn(midnight) >= 11;
}

/** Depending on the following lunar days, the fast may be a greater one (mahadvadashi) and move to the next day. */
function findMahadvadashi(begin: number, place: Position): { kind?: Mahadvadashi; wait: number } {
  const rises = [0, 1, 2, 3, 4, 5, 6].map((later) => dayOfHalf(lunarDayOf(begin + later * day, place)));
  const count = (lunarDay: number) => rises.filter((other) => other === lunarDay).length;
  const wait = rises.indexOf(12);
  if (count(11) === 2) return { kind: "unmilani", wait: 1 };
  if (count(12) === 0) return { kind: "trisprisha", wait: 0 };
  if (count(12) === 2) return { kind: "vyanjuli", wait };
  return count(15) === 2 ? { kind: "pakshavardhini", wait } : { wait: 0 };
}

/** The time for breaking the fast: the morning, within the twelfth lunar day but after its first quarter. */
function findParana(midnight: number, twelfth: number, place: Position) {
  const { sunrise, sunset } = findDaylight(midnight, place);
  const morningEnd = sunrise + (sunset - sunrise) / 3;
  const begin = findMoonAt((twelfth - 1) * 12, sunrise);
  const end = findMoonAt(twelfth * 12, sunrise);
  if (end < sunrise) return { paranaStart: sunrise, paranaEnd: morningEnd };
  const paranaStart = Math.max(sunrise, begin + (end - begin) / 4);
  return { paranaStart, paranaEnd: Math.min(end, paranaStart < morningEnd ? morningEnd : sunset) };
}

function findCommemorations(midnight: number, place: Position): Undated[] {
  const today = lunarDayOf(midnight, place);
  const tomorrow = lunarDayOf(midnight + day, place);
  // A lunar day belongs to the first sunrise in it, and one without a sunrise to the day in which it passes.
  const passed = (tomorrow - today + 30) % 30 === 2 ? [today, (today % 30) + 1] : [today];
  const begun = passed.filter((lunarDay) => lunarDay !== lunarDayOf(midnight - day, place));
  return begun.flatMap((lunarDay) => {
    const { index, isExtra } = findLunarMonth(findMoonAt(lunarDay * 12 - 6, midnight + day / 2));
    return commemorations
      .filter((entry) => !isExtra && entry.month === index && entry.lunarDay === lunarDay)
      .map(({ name, eventType, rule }) => ({ name, eventType, rule }));
  });
}

/** The lunar day, 1 to 30, beginning at new moon. */
const lunarDayAt = (time: number): number => Math.floor(findElongation(time) / 12) + 1;

/** The lunar day at sunrise. */
const lunarDayOf = (midnight: number, place: Position): number =>
  lunarDayAt(findDaylight(midnight, place).sunrise);

/** 1 to 15, counted from new or full moon. */
const dayOfHalf = (lunarDay: number): number => ((lunarDay - 1) % 15) + 1;

/**
 * The index of the lunar month, 0 for Chaitra. A month in which the sun stays in one sign is a leap month; it has the
 * same name as the next one.
 */
function findLunarMonth(time: number): { index: number; isExtra: boolean } {
  const begin = findMoonAt(0, time - (findElongation(time) / 12.19) * day);
  const end = findMoonAt(0, begin + 29.5 * day);
  const [sign, next] = [begin, end].map((newMoon) => Math.floor(findSunAmongStars(newMoon) / 30));
  return { index: ((sign ?? 0) + 1) % 12, isExtra: sign === next };
}
