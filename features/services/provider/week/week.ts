import {
  type DaySchedule,
  defaultWindow,
  type ServiceWeeklySchedule,
  type WeekDay,
  weekDays,
} from "../../serviceRecords";

/**
 * Form values. Each day is a field of its own, so that changes to different days on two devices don't overwrite each
 * other.
 */
export type Week = Record<WeekDay, DaySchedule> & {
  slotDuration: number;
  breakBetween: number;
  /** 0 for no limit. */
  maxBookingsPerDay: number;
};

export type Bound = "startTime" | "endTime";

const maxWindows = 5;
const hour = 60;
const on: DaySchedule = { enabled: true, slots: [defaultWindow] };
const off: DaySchedule = { enabled: false, slots: [] };

/** Default until the provider has saved a schedule. */
const defaultWeek: Week = {
  monday: on,
  tuesday: on,
  wednesday: on,
  thursday: on,
  friday: on,
  saturday: off,
  sunday: off,
  slotDuration: hour,
  breakBetween: 0,
  maxBookingsPerDay: 0,
};

export function readWeek(stored: ServiceWeeklySchedule | null): Week {
  if (!stored) return defaultWeek;
  const { weeklySlots, slotDuration, breakBetween, maxBookingsPerDay = 0 } = stored;
  return {
    ...defaultWeek,
    ...weeklySlots,
    slotDuration: slotDuration > 0 ? slotDuration : defaultWeek.slotDuration,
    breakBetween: Math.max(0, breakBetween),
    maxBookingsPerDay: Math.max(0, maxBookingsPerDay),
  };
}

/** Drops the windows of days off. */
export function writeDays(week: Week): Week {
  const days = weekDays.map((day) => [day, week[day].enabled ? week[day] : off]);
  return { ...week, ...Object.fromEntries(days) };
}

export function writeWeek(week: Week): ServiceWeeklySchedule {
  const { slotDuration, breakBetween, maxBookingsPerDay, ...weeklySlots } = writeDays(week);
  return { weeklySlots, slotDuration, breakBetween, maxBookingsPerDay: maxBookingsPerDay || undefined };
}

export const switchDay = ({ enabled, slots }: DaySchedule): DaySchedule =>
  enabled ? { enabled: false, slots } : on;

/** Adds a one-hour window, starting an hour after the last one. Returns why, if there is no room for it. */
export function addWindow({ enabled, slots }: DaySchedule): DaySchedule | "full" | "late" {
  if (slots.length >= maxWindows) return "full";
  const last = slots.at(-1);
  const startTime = last ? incrementTime(last.endTime, hour) : defaultWindow.startTime;
  const endTime = incrementTime(startTime, hour);
  const ends = [last ? last.endTime : "00:00", startTime, endTime].map(parseTimeToMinutes);
  const isInOrder = ends.every((time, index) => time >= 0 && (index === 0 || time > (ends[index - 1] ?? 0)));
  return isInOrder ? { enabled, slots: [...slots, { startTime, endTime }] } : "late";
}

export const removeWindow = ({ enabled, slots }: DaySchedule, place: number): DaySchedule => ({
  enabled,
  slots: slots.filter((_, index) => index !== place),
});

export const setBound = (
  { enabled, slots }: DaySchedule,
  place: number,
  bound: Bound,
  time: string,
): DaySchedule => ({
  enabled,
  slots: slots.map((window, index) => (index === place ? { ...window, [bound]: time } : window)),
});

/** Copies a day's windows to all other days that are on. */
export function copyDay(week: Week, from: WeekDay): Partial<Week> {
  const others = weekDays.filter((day) => day !== from && week[day].enabled);
  return Object.fromEntries(others.map((day) => [day, { enabled: true, slots: week[from].slots }]));
}

type Problem = { day: WeekDay; window?: DaySchedule["slots"][number] };

/** Finds the first day with an invalid window: one that ends before it starts, or overlaps another. */
export function findProblem(week: Week): Problem | undefined {
  for (const day of weekDays) {
    if (!week[day].enabled) continue;
    const windows = week[day].slots
      .map((window) => ({
        window,
        from: parseTimeToMinutes(window.startTime),
        to: parseTimeToMinutes(window.endTime),
      }))
      .sort((one, other) => one.from - other.from);
    const wrong = windows.find(({ from, to }) => from < 0 || to <= from);
    if (wrong) return { day, window: wrong.window };
    if (windows.some(({ from }, index) => from < (windows[index - 1]?.to ?? 0))) return { day };
  }
  return undefined;
}

/** Half hours to choose from: the whole day for a start, only later ones for an end. */
export function listTimes(bound: Bound, { startTime }: DaySchedule["slots"][number]): string[] {
  const all = Array.from({ length: 48 }, (_, index) => writeTime(index * 30));
  const start = parseTimeToMinutes(startTime);
  if (bound === "startTime") return all;
  return start < 0 ? [] : all.filter((time) => parseTimeToMinutes(time) > start);
}

/** -1 if the text isn't a time. */
export function parseTimeToMinutes(time: string): number {
  const [, hours, minutes] = /^(\d{1,2}):(\d{1,2})/.exec(time) ?? [];
  const [whole, rest] = [Number(hours), Number(minutes)];
  return whole <= 23 && rest <= 59 ? whole * hour + rest : -1;
}

/** Wraps around at midnight. */
export const incrementTime = (time: string, minutes: number): string =>
  writeTime(parseTimeToMinutes(time) + minutes);

function writeTime(minutes: number): string {
  const two = (value: number) => String(value).padStart(2, "0");
  return `${two(Math.floor(minutes / hour) % 24)}:${two(minutes % hour)}`;
}
