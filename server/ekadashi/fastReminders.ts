import type { EkadashiPushPreference } from "features/portal";
import type { Core } from "../core/core";
import { writeDay } from "../core/days";
import { leadTo } from "../core/pushes";
import type { Language } from "../core/texts";
import { findZone } from "../core/zone";
import type { Position } from "../outside/places";
import { listObservances, type Observance } from "./lunarCalendar";

const hour = 3_600_000;
const day = 24 * hour;

const notices = [
  { isWanted: "fastStartReminder", moment: "start", text: "The fast begins: {when}" },
  { isWanted: "paranaReminder", moment: "paranaStart", text: "The fast can be broken: {when}" },
] as const;

interface Reminder {
  /** The time of the notification. */
  at: number;
  text: (typeof notices)[number]["text"];
  startsAt: number;
  observance: Observance;
}

/**
 * Sends reminders before a fast begins and before it is to be broken. Returns a function that reschedules a user's
 * reminders after their settings have changed.
 */
export function fastReminders(
  { clock, db, pushes, settings }: Core,
  findPlace: (preference: EkadashiPushPreference) => Position | undefined,
  nameFast: (observance: Observance, language: Language) => string,
) {
  const plans = new Map<number, Reminder>();

  function find(user: number): EkadashiPushPreference | undefined {
    const sql = "SELECT preference FROM ekadashi_reminders WHERE user = ? AND preference ->> 'enabled'";
    const saved = db.get<{ preference: string }>(sql, user);
    return saved && JSON.parse(saved.preference);
  }

  function planNext(user: number, after = clock.now()) {
    plans.delete(user);
    const preference = find(user);
    const place = preference && findPlace(preference);
    if (!place) return;
    const [next] = listReminders(preference, place, after);
    if (!next) return;
    plans.set(user, next);
    clock.plan(next.at, () => {
      if (plans.get(user) !== next) return;
      if (find(user)) notify(user, next, preference.timezone);
      db.afterCommit(() => planNext(user, next.at));
    });
  }

  function notify(user: number, { text, startsAt, observance }: Reminder, timezone: string) {
    const zone = findZone(timezone, settings.timeZone);
    pushes.send(user, (say, language) => {
      const when = `${writeDay(zone.day(startsAt), language)}, ${zone.write(startsAt).slice(11, 16)}`;
      return {
        notification: { title: nameFast(observance, language), body: say(text, { when }) },
        data: { type: "ekadashi_reminder", ...leadTo("EkadashiCalendar") },
      };
    });
  }

  /** Upcoming reminders, soonest first. */
  function listReminders(preference: EkadashiPushPreference, place: Position, after: number): Reminder[] {
    // A fast of last month may still have to be broken, and the next one is at most 17 days away.
    const months = new Set([-2, 20].map((days) => new Date(after + days * day).toISOString().slice(0, 7)));
    return [...months]
      .flatMap((month) => listObservances(month, place))
      .flatMap((observance) =>
        notices.flatMap(({ isWanted, moment, text }) => {
          const startsAt = observance.fast?.[moment];
          if (!startsAt || !preference[isWanted]) return [];
          return [{ at: findCalmHour(preference, startsAt), text, startsAt, observance }];
        }),
      )
      .filter(({ at }) => at > after)
      .sort((one, other) => one.at - other.at);
  }

  /** An hour ahead, or the last hour before the user's quiet hours: fasts begin at sunrise, when many still sleep. */
  function findCalmHour(preference: EkadashiPushPreference, startsAt: number): number {
    const { useQuietHours, quietStartHour, quietEndHour, timezone } = preference;
    const zone = findZone(timezone, settings.timeZone);
    const lastHour = (quietEndHour + 23) % 24;
    for (let ahead = 1; ahead <= 24; ahead++) {
      const at = startsAt - ahead * hour;
      if (!useQuietHours || !zone.isBetween(quietStartHour, lastHour, at)) return at;
    }
    return 0; // quiet hours around the clock
  }

  for (const { user } of db.all<{ user: number }>("SELECT user FROM ekadashi_reminders"))
    planNext(user, clock.restedSince);
  return planNext;
}
