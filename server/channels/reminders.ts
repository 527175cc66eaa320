/*
 * Sends push reminders to channel followers before broadcasts and seminars, and returns a function
 * for broadcasts that have just begun. A look every minute searches the time span that has moved
 * into range since the last one, for each kind of notice. What it finds becomes a meeting, a
 * common form for both sources, and one function then picks the followers whose preferences fit.
 * The shared lookedAt time joins one look to the next, so that no span is covered twice.
 */
import { areSame } from "core/words";
import type { SadhuSangaPushPreference } from "features/channels";
import type { Core } from "../core/core";
import { leadTo } from "../core/pushes";
import { findZone, Zone } from "../core/zone";
import { readCity } from "../outside/placeNames";
import type { Channels, StoredChannel } from "./channelStore";

const minute = 60_000;

/**
 * isWanted names the preference that switches the notice on, so a new entry needs a matching
 * boolean field there.
 */
const notices = [
  { ahead: 60 * minute, isWanted: "reminder1h", text: "{title} begins in an hour" },
  { ahead: 10 * minute, isWanted: "reminder10m", text: "{title} begins in 10 minutes" },
] as const;

type Notice = (typeof notices)[number];

/** The criteria by which users choose the preachers that remind them. */
interface Traits {
  city: string;
  language: string;
  topics: string[];
}

interface Meeting {
  title: string;
  /** The user who wrote the title. */
  author: number;
  /**
   * A broadcast has one channel; a seminar has all channels of its provider, possibly none, and
   * then nobody is notified.
   */
  channels: number[];
  way: ReturnType<typeof leadTo>;
}

interface LiveRow {
  id: number;
  channel: number;
  title: string;
  author: number;
  scheduledAt: number;
}

interface DateRow {
  service: number;
  owner: number;
  title: string;
  timeStart: string;
  /**
   * Empty for a weekly date, which is found by dayOfWeek instead.
   */
  specificDate: string;
  dayOfWeek: number | null;
}

/**
 * Reminds followers of a preacher's broadcasts and seminars, according to their settings. Returns a function that
 * announces a broadcast that has just begun.
 */
export function reminders(
  core: Core,
  channels: Channels,
  traitsOf: (channel: StoredChannel) => Traits,
  preferenceOf: (user: number) => SadhuSangaPushPreference,
) {
  const { clock, db, people, pushes, settings } = core;
  const zone = new Zone(settings.timeZone);
  let lookedAt = clock.restedSince;

  function look() {
    const now = clock.now();
    // After downtime, reminders older than this would come too late.
    const since = Math.max(lookedAt, now - 5 * minute);
    // Each span excludes its start and includes its end. Looks at 12:00 and 12:01 make the second
    // one cover 13:00 to 13:01 for the hour's notice: a meeting at 13:01 is found now, and the
    // next look starts just after it.
    for (const { ahead, isWanted, text } of notices)
      for (const meeting of [
        ...livesIn(since + ahead, now + ahead),
        ...seminarsIn(since + ahead, now + ahead),
      ])
        notify(meeting, text, isWanted);
    clock.plan(now + minute, look);
    // Moved forward only after the commit, so that after a failed look the next one covers the
    // same span again.
    db.afterCommit(() => {
      lookedAt = now;
    });
  }

  function notify(
    meeting: Meeting,
    text: Notice["text"] | "{title} has begun",
    isWanted?: Notice["isWanted"],
  ) {
    // Someone who follows several channels of the same provider gets one push per meeting. A
    // channel whose traits don't fit doesn't count as told, so a later one may still reach them.
    const told = new Set<number>();
    for (const id of meeting.channels) {
      const channel = channels.find(id);
      const traits = traitsOf(channel);
      for (const user of channels.followersOf(id)) {
        const preference = preferenceOf(user);
        if (told.has(user) || (isWanted && !preference[isWanted]) || !fits(preference, traits, clock.now()))
          continue;
        told.add(user);
        // Users who may not see the author get the channel's title in place of the author's words.
        const title = people.maySee(user, meeting.author) ? meeting.title : channel.title;
        pushes.send(user, (say) => ({
          notification: { title: channel.title, body: say(text, { title }) },
          data: { type: "sadhu_sanga_reminder", ...meeting.way },
        }));
      }
    }
  }

  function livesIn(after: number, until: number): Meeting[] {
    const sql = "SELECT * FROM lives WHERE status = 'scheduled' AND scheduledAt > ? AND scheduledAt <= ?";
    return db.all<LiveRow>(sql, after, until).map(describeLive);
  }

  const describeLive = ({ channel, title, author }: Omit<LiveRow, "id" | "scheduledAt">): Meeting => ({
    title: title || channels.find(channel).title,
    author,
    channels: [channel],
    way: leadTo("ChannelDetails", { channelId: channel, source: "sadhu_sanga" }),
  });

  function seminarsIn(after: number, until: number): Meeting[] {
    // A span across midnight touches two days, and both must be searched; otherwise the set holds
    // one. Looking at the two ends is enough because a span is at most five minutes long.
    const days = new Set([after, until].map((at) => zone.day(at)));
    return [...days].flatMap((today) => seminarsOn(today, after, until));
  }

  function seminarsOn(today: string, after: number, until: number): Meeting[] {
    // Finds the candidates of the day; the exact time is checked below. A bare date is parsed as
    // UTC, so getUTCDay gives its weekday in whatever zone the server runs.
    const rows = db.all<DateRow>(
      `SELECT service, owner, offer ->> 'title' AS title, timeStart, specificDate, dayOfWeek
       FROM service_dates JOIN services ON services.id = service
       WHERE isActive AND status = 'active'
         AND (specificDate = ?1 OR (specificDate = '' AND dayOfWeek = ?2))`,
      today,
      new Date(today).getUTCDay(),
    );
    return rows
      .filter(({ timeStart }) => {
        // Start times are read in the server's configured zone, and a missing one counts as
        // midnight.
        const startsAt = zone.read(`${today}T${timeStart || "00:00"}`);
        return startsAt > after && startsAt <= until;
      })
      .map(({ service, owner, title }) => ({
        title,
        author: owner,
        channels: db
          .all<{ id: number }>("SELECT id FROM channels WHERE owner = ?", owner)
          .map(({ id }) => id),
        way: leadTo("ServiceDetail", { serviceId: service }),
      }));
  }

  clock.plan(clock.now() + minute, look);
  // No isWanted is passed, so the announcement ignores the two reminder switches but still
  // respects the other preferences.
  return (live: Omit<LiveRow, "id" | "scheduledAt">) => notify(describeLive(live), "{title} has begun");
}

function fits(
  preference: SadhuSangaPushPreference,
  { city, language, topics }: Traits,
  now: number,
): boolean {
  // An empty language or topic list sets no limit. Otherwise one shared topic is enough: wanting
  // "a" and "b" fits a channel with "b" and "c".
  return (
    preference.enabled &&
    isInWindow(preference, now) &&
    readCity(preference.city)(city) &&
    (!preference.language || areSame(preference.language, language)) &&
    (preference.topics.length === 0 ||
      preference.topics.some((wanted) => topics.some((topic) => areSame(wanted, topic))))
  );
}

function isInWindow(preference: SadhuSangaPushPreference, now: number): boolean {
  const { useTimeWindow, startHour, endHour, timezone } = preference;
  // The hours are compared in the user's own time zone, not in the one used for seminars.
  return !useTimeWindow || findZone(timezone, "UTC").isBetween(startHour, endHour, now);
}
