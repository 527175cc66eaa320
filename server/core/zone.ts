import type { Input } from "./input";
import { Refusal } from "./refusal";

/** A clock on somebody's wall: times as people there say them, "2027-01-31T18:00". */
export class Zone {
  readonly #clock: Intl.DateTimeFormat;

  constructor(readonly name: string) {
    this.#clock = clockOf(name);
  }

  /** What the clock shows at a moment, with its seconds. */
  write(at: number): string {
    return this.#clock.format(at).replace(" ", "T");
  }

  /** The day that the calendar beside it shows: "2027-01-31". What counts once a day is known by it. */
  day(at: number): string {
    return this.write(at).slice(0, 10);
  }

  /** The moment at which the clock shows this; not a number when it is no time at all. */
  read(wall: string): number {
    const asIfUtc = Date.parse(`${wall.slice(0, 16)}:00Z`);
    if (Number.isNaN(asIfUtc)) return asIfUtc;
    const ahead = (at: number) => Date.parse(`${this.write(at)}Z`) - at;
    // Around a change to summer time the first guess lies on the other side of it.
    return asIfUtc - ahead(asIfUtc - ahead(asIfUtc));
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

const clocks = new Map<string, Intl.DateTimeFormat>();

/** One for each zone, however it is spelled: making one takes far longer than reading it, and a good deal of memory. */
function clockOf(name: string): Intl.DateTimeFormat {
  const key = name.toLowerCase();
  const clock =
    clocks.get(key) ??
    new Intl.DateTimeFormat("sv-SE", { timeZone: name, dateStyle: "short", timeStyle: "medium" });
  clocks.set(key, clock);
  return clock;
}

/** Whether this server knows a clock of that name. */
export function isZone(name: string): boolean {
  try {
    return Boolean(clockOf(name));
  } catch {
    return false;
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
