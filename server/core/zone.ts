import { isZone, readWallTime, writeWallTime } from "core/language/wallTime";
import type { Input } from "./input";
import { Refusal } from "./refusal";

/** A clock on somebody's wall: times as people there say them, "2027-01-31T18:00". */
export class Zone {
  constructor(readonly name: string) {
    if (!isZone(name)) throw new RangeError(`There is no time zone "${name}"`);
  }

  /** What the clock shows at a moment, as the app's records carry it: "2027-01-31T18:00:00". */
  write(at: number): string {
    return `${writeWallTime(at, this.name)}:00`;
  }

  /** The day that the calendar beside it shows: "2027-01-31". What counts once a day is known by it. */
  day(at: number): string {
    return this.write(at).slice(0, 10);
  }

  /** The moment at which the clock shows this; not a number when it is no time at all. */
  read(wall: string): number {
    return readWallTime(wall, this.name);
  }

  /** Whether the clock shows one of these hours. The last one belongs to them; from 22 to 6 they run over midnight. */
  isBetween(first: number, last: number, at: number): boolean {
    const hour = Number(this.write(at).slice(11, 13));
    return first <= last ? first <= hour && hour <= last : first <= hour || hour <= last;
  }

  /** The midnight with which the day of a moment began there. */
  startOfDay(at: number): number {
    return this.read(`${this.day(at)}T00:00`);
  }
}

/** The clock of that name, or the usual one: people write anything into their profile. */
export const findZone = (name: string | undefined, usual: string): Zone =>
  new Zone(name && isZone(name) ? name : usual);

/** The name of a clock that this server knows, too. */
export function readZone(input: Input, field: string, usual: string): string {
  const name = input.text(field, 100).trim() || usual;
  if (isZone(name)) return name;
  throw new Refusal(400, "This time zone is unknown");
}
