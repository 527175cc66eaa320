const minute = 60_000;
/** Where JavaScript's calendar ends, but for the day by which a clock can be ahead. */
const lastMoment = 8.64e15 - 24 * 60 * minute;

/** By which clock the community's hours are meant where a record doesn't say. */
export const usualZone = "Europe/Moscow";

/**
 * The moment at which a clock in a zone ("Europe/Moscow") shows "2027-01-31T18:00:00". Without a zone, or in one that this
 * device doesn't know, it is taken for the device's own clock. Not a number when it is no time at all.
 */
export function readWallTime(wall: string, zone: string): number {
  const asIfUtc = readDigits(wall);
  const clock = findClock(zone);
  if (Number.isNaN(asIfUtc)) return asIfUtc;
  if (!clock) return new Date(wall.slice(0, 16)).getTime();
  // Around a change to summer time the first guess lies on the other side of it.
  return asIfUtc - getLead(clock, asIfUtc - getLead(clock, asIfUtc));
}

/** The day and the time that a clock in a zone shows at a moment: "2027-01-31T18:00". Nothing for what is no moment. */
export function writeWallTime(at: number, zone: string): string {
  const clock = findClock(zone);
  if (!(Math.abs(at) < lastMoment)) return "";
  const lead = clock ? getLead(clock, at) : getOwnLead(at);
  return new Date(at + lead).toISOString().slice(0, 16);
}

/** The moment at which a clock in another zone shows the same: 18:00 in Moscow becomes 18:00 in Kolkata. */
export const moveWallTime = (moment: string | Date, from: string, to: string): string =>
  new Date(readWallTime(writeWallTime(new Date(moment).getTime(), from), to)).toISOString();

/** Whether the device's own clock shows something else at a moment, so that the zone has to stand beside the hour. */
export const isOtherClock = (at: number, zone: string): boolean =>
  writeWallTime(at, zone) !== writeWallTime(at, "");

/** The zone as people read it at a moment: "GMT+3". Put together here, since the engine of iPhones leaves the figures out. */
export function nameZone(at: number, zone: string): string {
  const lead = readDigits(writeWallTime(at, zone)) / minute - Math.floor(at / minute);
  const [hours, minutes] = [Math.floor(Math.abs(lead) / 60), Math.abs(lead) % 60];
  if (lead === 0) return "GMT";
  return `GMT${lead < 0 ? "-" : "+"}${hours}${minutes ? `:${String(minutes).padStart(2, "0")}` : ""}`;
}

/** Whether there is a clock of that name here. */
export const isZone = (name: string): boolean => findClock(name) !== undefined;

/** The one name that this engine has for a zone: "Europe/Kiev" and "Europe/Kyiv" are the same. */
export const unifyZone = (name: string): string => findClock(name)?.resolvedOptions().timeZone ?? name;

/** The zone of the device's own clock. */
export function detectDeviceTimezone(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || "UTC";
  } catch {
    return "UTC";
  }
}

/** As a number that can be compared with what other clocks show. */
function readDigits(wall: string): number {
  const [digits] = /^\d{4}-\d\d-\d\dT\d\d:\d\d/.exec(wall) ?? []; // some engines read a date out of anything
  return digits ? Date.parse(`${digits}:00Z`) : Number.NaN;
}

const clocks = new Map<string, Intl.DateTimeFormat>();

/** One for each zone, however it is spelled: they take long to make, and a good deal of memory. */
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

/** How far a clock is ahead of Greenwich at a moment. */
function getLead(clock: Intl.DateTimeFormat, at: number): number {
  const parts = Object.fromEntries(clock.formatToParts(at).map(({ type, value }) => [type, value]));
  const { year = "", month, day, hour, minute: minutes } = parts;
  // Whoever types 2027 passes through the year 2.
  const wall = `${year.padStart(4, "0")}-${month}-${day}T${hour}:${minutes}`;
  return readDigits(wall) - Math.floor(at / minute) * minute;
}

/** The same for the device's own clock. In old times its seconds differ too, which `getTimezoneOffset` leaves out. */
function getOwnLead(at: number): number {
  const own = new Date(at);
  const shown = new Date(0);
  shown.setUTCFullYear(own.getFullYear(), own.getMonth(), own.getDate());
  shown.setUTCHours(own.getHours(), own.getMinutes());
  return shown.getTime() - Math.floor(at / minute) * minute;
}
