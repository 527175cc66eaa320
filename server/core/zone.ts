import { isZone, readWallTime, writeWallTime } from "core/language/wallTime";
import type { Input } from "./input";
import { Refusal } from "./refusal";

/** A time zone. Local times are written as "2027-01-31T18:00". */
export class Zone {
  constructor(readonly name: string) {
    if (!isZone(name)) throw new RangeError(`Unknown time zone: ${name}`);
  }

  /** The local time at a moment, in the format of the app's records: "2027-01-31T18:00:00". */
  write(at: number): string {
    return `${writeWallTime(at, this.name)}:00`;
  }

  /** The local date: "2027-01-31". Use it for what counts once a day. */
  day(at: number): string {
    return this.write(at).slice(0, 10);
  }

  /** The moment of a local time; NaN if the text is no valid time. */
  read(wall: string): number {
    return readWallTime(wall, this.name);
  }

  /** Whether the local hour lies in a range, the last hour included. From 22 to 6 it spans midnight. */
  isBetween(first: number, last: number, at: number): boolean {
    const hour = Number(this.write(at).slice(11, 13));
    return first <= last ? first <= hour && hour <= last : first <= hour || hour <= last;
  }

  /** The midnight at which the moment's local day began. */
  startOfDay(at: number): number {
    return this.read(`${this.day(at)}T00:00`);
  }
}

/** The zone of that name, or the default: profiles can contain any text. */
export const findZone = (name: string | undefined, fallback: string): Zone =>
  new Zone(name && isZone(name) ? name : fallback);

/** Reads a zone name that this server knows. */
export function readZone(input: Input, field: string, fallback: string): string {
  const name = input.text(field, 100).trim() || fallback;
  if (isZone(name)) return name;
  throw new Refusal(400, "This time zone is unknown");
}
