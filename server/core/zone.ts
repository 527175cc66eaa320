import type { Input } from "./input";
import { Refusal } from "./refusal";

/** A clock on somebody's wall: times as people there say them, "2027-01-31T18:00". */
export class Zone {
  readonly #format: Intl.DateTimeFormat;

  constructor(readonly name: string) {
    this.#format = new Intl.DateTimeFormat("sv-SE", {
      timeZone: name,
      dateStyle: "short",
      timeStyle: "medium",
    });
  }

  /** What the clock shows at a moment, with its seconds. */
  write(at: number): string {
    return this.#format.format(at).replace(" ", "T");
  }

  /** The moment at which the clock shows this. */
  read(wall: string): number {
    const asIfUtc = Date.parse(`${wall.slice(0, 16)}:00Z`);
    const ahead = (at: number) => Date.parse(`${this.write(at)}Z`) - at;
    // Around a change to summer time the first guess lies on the other side of it.
    return asIfUtc - ahead(asIfUtc - ahead(asIfUtc));
  }

  /** The midnight with which the day of a moment began there. */
  startOfDay(at: number): number {
    return this.read(`${this.write(at).slice(0, 10)}T00:00`);
  }
}

/** Whether this server knows a clock of that name. */
export function isZone(name: string): boolean {
  try {
    return Boolean(new Intl.DateTimeFormat("en", { timeZone: name }));
  } catch {
    return false;
  }
}

/** The name of a clock that this server knows, too. */
export function readZone(input: Input, field: string, usual: string): string {
  const name = input.text(field, 100).trim() || usual;
  if (isZone(name)) return name;
  throw new Refusal(400, "This time zone is unknown");
}
