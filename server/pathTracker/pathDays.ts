/*
 * Keeps one row for each user and local date, which gathers the check-in, the step and the
 * reflection, and a second table with the sections a user has opened. `checkIn` and `giveStep` may
 * come in either order: whichever is first creates the row, and the other fills in its own
 * columns. Completing and reflecting find the row by its id instead of the date, so they still
 * work after midnight.
 */
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import type { Feeling } from "./answers";
import type { ZoneDay } from "./calendar";
import { choosePractice, type State } from "./practices/choosePractice";
import { type Section, suggestSection } from "./sections";

/** A user's day. It can have a step without a check-in, if midnight came between the two. */
export interface PathDay extends ZoneDay {
  id: number;
  /**
   * Null, like energy and minutes, if the step was given on a day without a check-in.
   */
  mood: State["mood"] | null;
  energy: State["energy"] | null;
  minutes: State["minutes"] | null;
  /**
   * The practice's `name`, not its text, so the same step can be shown in another language later.
   */
  practice: string | null;
  section: Section | null;
  /** How often the user has asked for another practice. */
  turn: number;
  completedAt: number | null;
  feeling: Feeling | null;
}

interface CheckIn extends State {
  note: string;
}

const defaultState: State = { mood: "calm", energy: "medium", minutes: 5 };

/** The users' check-ins and steps by day, in the time zone of their device. */
export class PathDays {
  /**
   * The upserts below depend on the unique pair of user and day. Existing tables are left as they
   * are, so a column added here doesn't reach a database that already has them.
   */
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS path_days (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        day TEXT NOT NULL,
        zone TEXT NOT NULL,
        checkedInAt INTEGER,
        mood TEXT,
        energy TEXT,
        minutes INTEGER,
        note TEXT NOT NULL DEFAULT '',
        practice TEXT,
        section TEXT,
        turn INTEGER NOT NULL DEFAULT 0,
        completedAt INTEGER,
        feeling TEXT,
        comment TEXT NOT NULL DEFAULT '',
        UNIQUE (user, day)
      );
      CREATE TABLE IF NOT EXISTS path_sections (
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        section TEXT NOT NULL,
        PRIMARY KEY (user, section)
      ) WITHOUT ROWID;
    `);
  }

  today(user: number, at = this.core.clock.now()): ZoneDay {
    const zone = this.core.accounts.zoneOf(user);
    return { day: zone.day(at), zone: zone.name };
  }

  find(user: number, day: string): PathDay | undefined {
    return this.core.db.get("SELECT * FROM path_days WHERE user = ? AND day = ?", user, day);
  }

  /** Throws if the step belongs to another user. */
  withStep(user: number, step: number): PathDay & { practice: string } {
    const day = this.core.db.get<PathDay & { practice: string }>(
      "SELECT * FROM path_days WHERE id = ? AND user = ? AND practice IS NOT NULL",
      step,
      user,
    );
    // The same answer for an unknown id, another user's step and a day that has only a check-in.
    if (!day) throw new Refusal(404, "This step is no longer available");
    return day;
  }

  /** Oldest first. */
  since(user: number, day: string): PathDay[] {
    return this.core.db.all("SELECT * FROM path_days WHERE user = ? AND day >= ? ORDER BY day", user, day);
  }

  /**
   * A second check-in on the same date replaces the answers but leaves the step, its turns and its
   * completion alone.
   */
  checkIn(user: number, { mood, energy, minutes, note }: CheckIn, at = this.core.clock.now()) {
    const today = this.today(user, at);
    this.core.db.run(
      `INSERT INTO path_days (user, day, zone, checkedInAt, mood, energy, minutes, note)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?)
       ON CONFLICT (user, day) DO UPDATE SET zone = excluded.zone, checkedInAt = excluded.checkedInAt,
         mood = excluded.mood, energy = excluded.energy, minutes = excluded.minutes, note = excluded.note`,
      user,
      today.day,
      today.zone,
      at,
      mood,
      energy,
      minutes,
      note,
    );
  }

  /** A day has one step: repeated requests return the same. */
  giveStep(user: number, at = this.core.clock.now()): PathDay {
    const { db } = this.core;
    const { day, zone } = this.today(user, at);
    const known = this.find(user, day);
    if (known?.practice) return known;
    // The latest check-in of any date, so a step requested just after midnight still follows the
    // mood of the evening before.
    const state = db.get<State>(
      "SELECT mood, energy, minutes FROM path_days WHERE user = ? AND mood IS NOT NULL ORDER BY checkedInAt DESC LIMIT 1",
      user,
    );
    // Latest first, as `choosePractice` expects. A practice that isn't among these 30 counts as
    // given longest ago.
    const given = db.all<{ practice: string }>(
      "SELECT practice FROM path_days WHERE user = ? AND practice IS NOT NULL ORDER BY day DESC LIMIT 30",
      user,
    );
    const { name, kind } = choosePractice(
      state ?? defaultState,
      given.map(({ practice }) => practice),
    );
    // On conflict only the step's two columns change, so the mood and zone of today's check-in
    // survive.
    db.run(
      `INSERT INTO path_days (user, day, zone, practice, section) VALUES (?, ?, ?, ?, ?)
       ON CONFLICT (user, day) DO UPDATE SET practice = excluded.practice, section = excluded.section`,
      user,
      day,
      zone,
      name,
      suggestSection(kind, this.sectionsOf(user)),
    );
    return this.find(user, day) as PathDay;
  }

  /** Idempotent: phones that were offline report it later, and sometimes twice. */
  complete(user: number, step: number, at = this.core.clock.now()) {
    const { id } = this.withStep(user, step);
    // `coalesce` keeps the first time: if 100 is stored, a later report with 200 changes nothing.
    this.core.db.run("UPDATE path_days SET completedAt = coalesce(completedAt, ?) WHERE id = ?", at, id);
  }

  reflect(user: number, step: number, feeling: Feeling, comment: string) {
    const { id } = this.withStep(user, step);
    // Unlike completion, a repeated reflection replaces the earlier one. It doesn't require the
    // step to be completed.
    this.core.db.run("UPDATE path_days SET feeling = ?, comment = ? WHERE id = ?", feeling, comment, id);
  }

  /**
   * Raises only the stored number; the object passed in keeps its old `turn`.
   */
  countTurn({ id }: PathDay) {
    this.core.db.run("UPDATE path_days SET turn = turn + 1 WHERE id = ?", id);
  }

  open(user: number, section: Section) {
    // The primary key on user and section makes a second opening a no-op, so the number of rows is
    // the number of different sections.
    this.core.db.run("INSERT OR IGNORE INTO path_sections (user, section) VALUES (?, ?)", user, section);
  }

  sectionsOf(user: number): Section[] {
    return this.core.db
      .all<{ section: Section }>("SELECT section FROM path_sections WHERE user = ?", user)
      .map(({ section }) => section);
  }
}
