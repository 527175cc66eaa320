/*
 * Replays short histories through `PathDays`, so that demo accounts start with streaks, a missed
 * day and a last reflection. Each day takes the same way as a real one, from check-in to step,
 * completion and reflection, but at a past time. The days must run from oldest to newest, because
 * `giveStep` takes the latest check-in and the practices given so far into account.
 */
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { PathDays } from "./pathDays";
import type { State } from "./practices/choosePractice";

/**
 * In minutes, whereas the calendar counts in milliseconds.
 */
const day = 24 * 60;

const calm: State = { mood: "calm", energy: "medium", minutes: 5 };
const tired: State = { mood: "tired", energy: "low", minutes: 3 };
const bright: State = { mood: "inspired", energy: "high", minutes: 10 };

interface Story {
  /** The check-in of each day up to yesterday; undefined for missed days. */
  days: (State | undefined)[];
  note: string;
  comment: string;
}

const stories: Partial<Record<PersonKey, Story>> = {
  vera: {
    days: [calm, bright, calm, tired, undefined, calm, bright, calm, tired, bright],
    note: "Завтра воскресная кухня, немного волнуюсь",
    comment: "Три минуты, а вечер стал другим",
  },
  arjun: {
    days: [bright, undefined, calm, calm, bright],
    note: "आज सुबह जल्दी उठ गया",
    comment: "मन हल्का हुआ, कल फिर करूँगा",
  },
  grace: {
    days: [tired, calm, calm, undefined, bright, calm],
    note: "A long day at the hospital behind me",
    comment: "I had forgotten how good singing is",
  },
};

/** The demo accounts' past days. Today is still open. */
export function demoPath(path: PathDays, { id, ago }: DemoPeople) {
  for (const [key, { days, note, comment }] of Object.entries(stories)) {
    const user = id(key as PersonKey);
    for (const [index, state] of days.entries()) {
      if (!state) continue;
      // With ten days, index 0 is ten days ago and index 9 is yesterday.
      const at = ago((days.length - index) * day);
      // Only this day carries the note and the comment, so a story that ended with a missed day
      // would lose both.
      const isLast = index === days.length - 1;
      path.checkIn(user, { ...state, note: isLast ? note : "" }, at);
      const step = path.giveStep(user, at).id;
      path.complete(user, step, at);
      path.reflect(user, step, "better", isLast ? comment : "");
    }
    path.open(user, "multimedia");
  }
}
