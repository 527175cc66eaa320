const length = 24 * 3_600_000;

/** A calendar day in the time zone where it was recorded. */
export interface ZoneDay {
  /** "2027-01-05" */
  day: string;
  zone: string;
}

/** The current and the longest streak. Today counts only once it is done. `done` is sorted by date. */
export function countStreaks(done: ZoneDay[], today: ZoneDay): { current: number; best: number } {
  let [run, best] = [0, 0];
  for (const [index, day] of done.entries()) {
    const before = done[index - 1];
    run = before && follows(before, day) ? run + 1 : 1;
    best = Math.max(best, run);
  }
  const last = done.at(-1);
  // Flying west repeats a date, so the last recorded day can be today or even tomorrow.
  const goesOn = last && (last.day >= today.day || follows(last, today));
  return { current: goesOn ? run : 0, best };
}

/** Flying east can skip a date, which doesn't break the streak. */
function follows(one: ZoneDay, next: ZoneDay): boolean {
  const days = (Date.parse(next.day) - Date.parse(one.day)) / length;
  return days === 1 || (days === 2 && one.zone !== next.zone);
}
