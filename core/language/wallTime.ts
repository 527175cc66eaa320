const minute = 60_000;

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

/** The day and the time that a clock in a zone shows at a moment: "2027-01-31T18:00". */
export function writeWallTime(at: number, zone: string): string {
  const clock = findClock(zone);
  const lead = clock ? getLead(clock, at) : -new Date(at).getTimezoneOffset() * minute;
  return new Date(at + lead).toISOString().slice(0, 16);
}

/** Whether the device's own clock shows something else at that time, so that the zone has to stand beside it. */
export function isOtherClock(wall: string, zone: string): boolean {
  const at = readWallTime(wall, zone);
  return !Number.isNaN(at) && writeWallTime(at, zone) !== writeWallTime(at, "");
}

/** The zone as people read it at a moment: "GMT+3". Browsers know its city in English only. */
export function nameZone(at: number, zone: string, locale: string): string {
  const parts = new Intl.DateTimeFormat(locale, { timeZone: zone, timeZoneName: "short" }).formatToParts(at);
  return parts.find(({ type }) => type === "timeZoneName")?.value ?? zone;
}

/** The zone of the device's own clock. */
export function detectDeviceTimezone(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || "UTC";
  } catch {
    return "UTC";
  }
}

/** As a number that can be compared with what other clocks show. */
export function readDigits(wall: string): number {
  const [digits] = /^\d{4}-\d\d-\d\dT\d\d:\d\d/.exec(wall) ?? []; // some engines read a date out of anything
  return digits ? Date.parse(`${digits}:00Z`) : Number.NaN;
}

const clocks = new Map<string, Intl.DateTimeFormat | undefined>();

function findClock(zone: string): Intl.DateTimeFormat | undefined {
  if (!clocks.has(zone)) clocks.set(zone, createClock(zone));
  return clocks.get(zone);
}

function createClock(timeZone: string): Intl.DateTimeFormat | undefined {
  const two = "2-digit";
  try {
    return new Intl.DateTimeFormat("en-US", {
      timeZone,
      hourCycle: "h23",
      year: "numeric",
      month: two,
      day: two,
      hour: two,
      minute: two,
    });
  } catch {
    return undefined;
  }
}

/** How far a clock is ahead of Greenwich at a moment. */
function getLead(clock: Intl.DateTimeFormat, at: number): number {
  const parts = Object.fromEntries(clock.formatToParts(at).map(({ type, value }) => [type, value]));
  const { year, month, day, hour, minute: minutes } = parts;
  return readDigits(`${year}-${month}-${day}T${hour}:${minutes}`) - Math.floor(at / minute) * minute;
}
