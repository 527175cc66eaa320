const minute = 60_000;
/** Last date that JavaScript supports, minus a day for the offset of a time zone. */
const lastMoment = 8.64e15 - 24 * 60 * minute;

/** Time zone of events whose record has none. */
export const defaultTimeZone = "Europe/Moscow";

/**
 * Converts the local time "2027-01-31T18:00:00" in a time zone ("Europe/Moscow") to a timestamp. Without a zone, or in
 * one unknown to this device, the device's own is used. NaN for an invalid time.
 */
export function readWallTime(wall: string, zone: string): number {
  const asIfUtc = readDigits(wall);
  const clock = findClock(zone);
  if (Number.isNaN(asIfUtc)) return asIfUtc;
  if (!clock) return new Date(wall.slice(0, 16)).getTime();
  // Around a change to summer time the first guess may have the wrong offset.
  return asIfUtc - getLead(clock, asIfUtc - getLead(clock, asIfUtc));
}

/** Converts a timestamp to the local time in a time zone: "2027-01-31T18:00". "" for an invalid timestamp. */
export function writeWallTime(at: number, zone: string): string {
  const clock = findClock(zone);
  if (!(Math.abs(at) < lastMoment)) return "";
  const lead = clock ? getLead(clock, at) : getOwnLead(at);
  return new Date(at + lead).toISOString().slice(0, 16);
}

/** Keeps the local time in another time zone: 18:00 in Moscow becomes 18:00 in Kolkata. */
export const moveWallTime = (moment: string | Date, from: string, to: string): string =>
  new Date(readWallTime(writeWallTime(new Date(moment).getTime(), from), to)).toISOString();

/** Whether the device's local time differs at that moment, so that the zone must be shown with the time. */
export const isOtherClock = (at: number, zone: string): boolean =>
  writeWallTime(at, zone) !== writeWallTime(at, "");

/**
 * Offset of a time zone at a given moment: "GMT+3". Built by hand, as JavaScriptCore and Hermes on iPhones omit the
 * number.
 */
export function nameZone(at: number, zone: string): string {
  const lead = readDigits(writeWallTime(at, zone)) / minute - Math.floor(at / minute);
  const [hours, minutes] = [Math.floor(Math.abs(lead) / 60), Math.abs(lead) % 60];
  if (lead === 0) return "GMT";
  return `GMT${lead < 0 ? "-" : "+"}${hours}${minutes ? `:${String(minutes).padStart(2, "0")}` : ""}`;
}

/** Whether this device knows the time zone. */
export const isZone = (name: string): boolean => findClock(name) !== undefined;

/** Canonical name of a time zone: "Europe/Kiev" and "Europe/Kyiv" are the same. */
export const unifyZone = (name: string): string => findClock(name)?.resolvedOptions().timeZone ?? name;

export function detectDeviceTimezone(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || "UTC";
  } catch {
    return "UTC";
  }
}

/** Local time as if it were UTC, to compare time zones. */
function readDigits(wall: string): number {
  const [digits] = /^\d{4}-\d\d-\d\dT\d\d:\d\d/.exec(wall) ?? []; // some engines parse almost anything as a date
  return digits ? Date.parse(`${digits}:00Z`) : Number.NaN;
}

const clocks = new Map<string, Intl.DateTimeFormat>();

/** One per time zone, cached because they are slow to create and take much memory. */
function findClock(zone: string): Intl.DateTimeFormat | undefined {
  const key = zone.toLowerCase();
  const clock = clocks.get(key) ?? (zone ? createClock(zone) : undefined);
  if (clock) clocks.set(key, clock);
  return clock;
}

function createClock(timeZone: string): Intl.DateTimeFormat | undefined {
  const two = "2-digit";
  const digits = { year: "numeric", month: two, day: two, hour: two, minute: two } as const;
  try {
    return new Intl.DateTimeFormat("en-US", { timeZone, hourCycle: "h23", ...digits });
  } catch {
    return undefined;
  }
}

/** Offset of a time zone from UTC at that moment, in milliseconds. */
function getLead(clock: Intl.DateTimeFormat, at: number): number {
  const parts = Object.fromEntries(clock.formatToParts(at).map(({ type, value }) => [type, value]));
  const { year = "", month, day, hour, minute: minutes } = parts;
  // While 2027 is being typed, the year is 2, 20 and 202.
  const wall = `${year.padStart(4, "0")}-${month}-${day}T${hour}:${minutes}`;
  return readDigits(wall) - Math.floor(at / minute) * minute;
}

/** The same for the device's time zone. `getTimezoneOffset` omits the seconds that offsets had in the past. */
function getOwnLead(at: number): number {
  const own = new Date(at);
  const shown = new Date(0);
  shown.setUTCFullYear(own.getFullYear(), own.getMonth(), own.getDate());
  shown.setUTCHours(own.getHours(), own.getMinutes());
  return shown.getTime() - Math.floor(at / minute) * minute;
}
