const length = 24 * 3_600_000;

/** A day as a clock in that zone had it. */
export interface ZoneDay {
  /** "2027-01-05" */
  day: string;
  zone: string;
}

/** Counts days in a row, today's only once it is done. `done` begins with the earliest. */
export function countStreaks(done: ZoneDay[], today: ZoneDay): { current: number; best: number } {
  let [run, best] = [0, 0];
  for (const [index, day] of done.entries()) {
    const before = done[index - 1];
    run = before && follows(before, day) ? run + 1 : 1;
    best = Math.max(best, run);
  }
  const last = done.at(-1);
  // Whoever flies west has a day twice, and may have done tomorrow's already.
  const goesOn = last && (last.day >= today.day || follows(last, today));
  return { current: goesOn ? run : 0, best };
}

/** On the way east a night can swallow a whole day of the calendar: that breaks nothing. */
function follows(one: ZoneDay, next: ZoneDay): boolean {
  const days = (Date.parse(next.day) - Date.parse(one.day)) / length;
  return days === 1 || (days === 2 && one.zone !== next.zone);
}
