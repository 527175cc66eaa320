/*
 * Records match results, pays bonus Qumari for them and builds the progress summary a player sees.
 * A result is stored with its local day first, and then the goals are counted from the stored rows
 * and their rewards entered in the ledger. Each ledger entry has a key that is unique per user, so
 * repeating a payment changes nothing. Balance, rank, streak, goals and season points are not
 * stored as totals but worked out from the two tables on each request.
 */
import type { User } from "core/session/user";
import type { Core } from "../core/core";
import { addDays } from "../core/days";
import type { Language, Words } from "../core/texts";
import { goals, type Result } from "./goals";
import { type Mode, rules } from "./modes";

/** The date in the player's time zone at that moment. Stored, so that it stays the same when they travel. */
interface Played extends Result {
  /**
   * Days are compared as text with <= and stepped with addDays, so they must keep the
   * year-month-day form, as in 2027-01-05.
   */
  day: string;
}

/** Why bonus Qumari were earned or spent. */
type Reason = "victory" | "quest" | "chest" | "store";

interface Entry {
  id: number;
  reason: Reason;
  /**
   * Depends on the reason: add writes a goal's code for a quest, the mode for a victory and
   * nothing for a chest. nameReward reads it back on that basis.
   */
  about: string;
  amount: number;
  at: number;
}

const chest: Words = { en: "Chest of the day", ru: "Сундук дня", hi: "आज का संदूक" };
/**
 * Paid by add and also reported in the season's daily bonus, so both change together.
 */
const chestReward = 5;

/** The experience needed for each rank, and the location that comes with it. */
const ranks = [
  { rank: "maharishi", from: 3000, location: "vrindavan" },
  { rank: "rishi", from: 1500, location: "vrindavan" },
  { rank: "pandit", from: 700, location: "dwarka" },
  { rank: "student", from: 200, location: "ayodhya" },
  { rank: "seeker", from: 0, location: "kurukshetra" },
] as const;

/** The players' progress, derived from their matches and a ledger of bonus Qumari. */
export class Progress {
  constructor(readonly core: Core) {
    // The two UNIQUE constraints carry the once-only rules: INSERT OR IGNORE relies on them to
    // drop a second result for the same match or a second entry for the same deed.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS zevo_results (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        "match" TEXT NOT NULL,
        mode TEXT NOT NULL,
        isWinner INTEGER NOT NULL,
        correct INTEGER NOT NULL,
        gita INTEGER NOT NULL,
        score INTEGER NOT NULL,
        experience INTEGER NOT NULL,
        finishedAt INTEGER NOT NULL,
        day TEXT NOT NULL,
        UNIQUE (user, "match")
      );
      CREATE TABLE IF NOT EXISTS zevo_ledger (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        deed TEXT NOT NULL,
        reason TEXT NOT NULL,
        about TEXT NOT NULL,
        amount INTEGER NOT NULL,
        at INTEGER NOT NULL,
        UNIQUE (user, deed)
      );
    `);
    // CREATE TABLE IF NOT EXISTS leaves an existing table as it is, so a table without this column
    // gets it here. SQLite accepts a new NOT NULL column only with a default.
    core.db.addColumn("zevo_results", "day TEXT NOT NULL DEFAULT ''");
    // Rows that still hold the default get their UTC day, since the zone of that time isn't
    // stored. finishedAt is in milliseconds and date() expects seconds, hence the division.
    core.db.exec("UPDATE zevo_results SET day = date(finishedAt / 1000, 'unixepoch') WHERE day = ''");
  }

  /** Stores a player's result and pays all rewards for it. */
  add(user: User, match: string, result: Result) {
    const { db } = this.core;
    const { mode, isWinner, correct, gita, score, experience, finishedAt } = result;
    // Taken from the finishing time, not from the present, so a match recorded after midnight
    // still belongs to the day it ended.
    const today = this.#dayOf(user, finishedAt);
    // This must come before the goals are read, because they are counted from this table and would
    // otherwise miss the current match. If the match is already stored for this user, the first
    // result stays.
    db.run(
      `INSERT OR IGNORE INTO zevo_results (user, "match", mode, isWinner, correct, gita, score, experience, finishedAt, day)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)`,
      user.ID,
      match,
      mode,
      isWinner,
      correct,
      gita,
      score,
      experience,
      finishedAt,
      today,
    );
    // The day is part of the key, as in chest:2027-01-05, so later matches of that day add
    // nothing.
    this.enter(user.ID, `chest:${today}`, "chest", "", chestReward, finishedAt);
    // A goal that was reached earlier is still reached at the next match, and its key stops a
    // second payment. As the key contains the start of the period, the same goal can pay again on
    // the next day or in the next week.
    for (const { code, reward, current, target, since } of this.#readGoals(user, finishedAt))
      if (current >= target) this.enter(user.ID, `quest:${code}:${since}`, "quest", code, reward, finishedAt);
    if (isWinner) this.enter(user.ID, `match:${match}`, "victory", mode, rules[mode].reward, finishedAt);
  }

  /** Idempotent: an entry with the same key counts once. */
  enter(
    user: number,
    deed: string,
    reason: Reason,
    about: string,
    amount: number,
    at = this.core.clock.now(),
  ) {
    // When the deed is already there, the amount and time of the first entry are kept and no error
    // is raised.
    this.core.db.run(
      "INSERT OR IGNORE INTO zevo_ledger (user, deed, reason, about, amount, at) VALUES (?, ?, ?, ?, ?, ?)",
      user,
      deed,
      reason,
      about,
      amount,
      at,
    );
  }

  balance(user: number): number {
    // Sums negative amounts as well. Without entries sum() gives NULL, which coalesce turns into
    // 0.
    const sql = "SELECT coalesce(sum(amount), 0) AS sum FROM zevo_ledger WHERE user = ?";
    return this.core.db.get<{ sum: number }>(sql, user)?.sum ?? 0;
  }

  describe(user: User, language: Language) {
    const results = this.#results(user.ID);
    const experience = results.reduce((sum, result) => sum + result.experience, 0);
    // The first match wins, so ranks must stay sorted from the highest threshold down: 750
    // experience passes over 3000 and 1500 and stops at pandit.
    const { rank, location } = ranks.find(({ from }) => experience >= from) ?? ranks[4];
    const today = this.#dayOf(user);
    const streak = countDays(results, today);
    const wins = results.filter(({ isWinner }) => isWinner).length;
    // Progress is capped at the target for display. Claimed and completed are the same condition,
    // because add pays a reached goal at once and there is no separate claim.
    const progress = this.#readGoals(user).map(({ title, reward, ...goal }) => ({
      code: goal.code,
      title: title[language],
      current: Math.min(goal.current, goal.target),
      target: goal.target,
      claimed: goal.current >= goal.target,
      isDaily: goal.isDaily,
      rewardBonus: reward,
      rewardReal: 0,
      status: goal.current >= goal.target ? "completed" : "active",
    }));
    // A level spans 100 experience and counting starts at 1, so 250 gives level 3. The quests
    // carry their texts in all languages, while the progress lists have only the requested one.
    return {
      profile: {
        rank,
        title: "",
        experience,
        level: Math.floor(experience / 100) + 1,
        avatarStyle: "sage",
        locationSlug: location,
        streakDays: streak,
        winCount: wins,
        loseCount: results.length - wins,
      },
      quests: goals.map(({ code, mode, reward, isDaily, title, description }) => ({
        code,
        ...inAllLanguages("title", title),
        ...inAllLanguages("description", description),
        mode,
        rewardBonus: reward,
        rewardReal: 0,
        isDaily,
        status: "active",
      })),
      dailyQuestProgress: progress.filter(({ isDaily }) => isDaily),
      weeklyQuestProgress: progress.filter(({ isDaily }) => !isDaily),
      bonusBalance: this.balance(user.ID),
      activeStreak: streak,
      recommendedMode: recommend(results, today),
      recentRewards: this.#readRewards(user.ID, language),
      tutorialState: {
        completed: results.length > 0,
        currentStep: results.length > 0 ? "done" : "intro",
        seenIntro: results.length > 0,
        completedMatches: results.length,
      },
      ...this.#describeSeason(user.ID, results),
    };
  }

  #dayOf({ ID }: User, at = this.core.clock.now()): string {
    // Uses the zone known for the account now, even when the moment asked about lies in the past.
    return this.core.accounts.zoneOf(ID).day(at);
  }

  #results(user: number): Played[] {
    // recommend takes the last element as the latest match, so the order matters; id settles equal
    // finishing times.
    const sql = `SELECT mode, isWinner, correct, gita, score, experience, finishedAt, day FROM zevo_results
                 WHERE user = ? ORDER BY finishedAt, id`;
    // SQLite has no boolean type and returns 0 or 1, so the flag is converted to match the
    // declared type.
    return this.core.db.all<Played>(sql, user).map((row) => ({ ...row, isWinner: Boolean(row.isWinner) }));
  }

  #readGoals(user: User, now = this.core.clock.now()) {
    const results = this.#results(user.ID);
    const today = this.#dayOf(user, now);
    return goals.map((goal) => {
      // Weekly goals start on Monday: for Tuesday 2027-01-05 the period begins on 2027-01-04.
      const since = goal.isDaily ? today : mondayOf(today);
      // The upper bound matters after a journey west: a match stored under the 6th is left out
      // while the player's date is the 5th again.
      const current = goal.count(results.filter(({ day }) => since <= day && day <= today));
      return { ...goal, since, current };
    });
  }

  #readRewards(user: number, language: Language) {
    // Spending is left out of the list of rewards, though it does count in the balance.
    const sql = "SELECT * FROM zevo_ledger WHERE user = ? AND amount > 0 ORDER BY at DESC, id DESC LIMIT 10";
    return this.core.db.all<Entry>(sql, user).map(({ reason, about, amount, at }) => ({
      kind: reason,
      title: nameReward(reason, about)[language],
      amount,
      currency: "bonus",
      awardedAt: this.core.clock.stamp(at),
    }));
  }

  /** A season is a quarter of the year. */
  #describeSeason(user: number, results: Result[]) {
    const { clock } = this.core;
    // Seasons follow UTC and so begin at the same instant for all players, unlike days, which
    // follow each player's zone.
    const now = new Date(clock.now());
    const [year, quarter] = [now.getUTCFullYear(), Math.floor(now.getUTCMonth() / 3)];
    // Date.UTC carries month 12 over into January of the next year, so the last quarter needs no
    // special case. One millisecond less gives the final instant of the season.
    const [startsAt, endsAt] = [Date.UTC(year, quarter * 3), Date.UTC(year, quarter * 3 + 3) - 1];
    const points = results
      .filter(({ finishedAt }) => finishedAt >= startsAt)
      .reduce((sum, { experience }) => sum + experience, 0);
    // Four ids per year keep the numbers consecutive: the last quarter of 2027 is 8111 and the
    // first of 2028 is 8112.
    return {
      activeSeason: {
        code: "vrindavan_rising",
        ...inAllLanguages("name", {
          en: "Season “Vrindavan Rising”",
          ru: "Сезон «Рассвет Вриндавана»",
          hi: "सीज़न “वृंदावन का उदय”",
        }),
        ...inAllLanguages("description", {
          en: "Every match brings points, and the first one of a day opens a chest.",
          ru: "Каждый матч приносит очки, а первый за день открывает сундук.",
          hi: "हर मैच अंक देता है और दिन का पहला मैच एक संदूक खोलता है।",
        }),
        status: "active",
        startsAt: clock.stamp(startsAt),
        endsAt: clock.stamp(endsAt),
        dailyBonusJson: JSON.stringify({ bonus_chest: chestReward }),
      },
      passProgress: {
        seasonId: year * 4 + quarter,
        userId: user,
        currentPoints: points,
        currentLevel: Math.floor(points / 100) + 1,
        claimedLevels: [],
        lastClaimedAt: null,
        expiresAt: clock.stamp(endsAt),
        status: "active",
      },
    };
  }
}

/** `inAllLanguages("name", words)` returns `nameRu`, `nameEn` and `nameHi`. */
export function inAllLanguages(field: string, { ru, en, hi }: Words): Record<string, string> {
  return { [`${field}Ru`]: ru, [`${field}En`]: en, [`${field}Hi`]: hi };
}

function nameReward(reason: Reason, about: string): Words {
  // The ledger keeps only the goal's code, so an entry whose goal is no longer in the list falls
  // back to the chest's name.
  if (reason === "quest") return goals.find(({ code }) => code === about)?.title ?? chest;
  if (reason !== "victory") return chest;
  // The cast holds because add stores the mode in about for victories. Another text here would
  // find no rules and throw.
  const { en, ru, hi } = rules[about as Mode].name;
  return { en: `Victory: ${en}`, ru: `Победа: ${ru}`, hi: `विजय: ${hi}` };
}

/** The day's first match is a duel; after that, the mode played last. */
function recommend(results: Played[], today: string): Mode {
  const last = results.at(-1);
  // A later day than today is possible after a journey west and still counts as having played.
  // With no results at all the duel is chosen.
  return last && last.day >= today ? last.mode : "dharma_duel";
}

/**
 * getUTCDay gives 0 for Sunday; the shift makes Monday 0 and Sunday 6, the number of days to go
 * back. A bare date is parsed as UTC, so the server's own zone has no effect.
 */
const mondayOf = (day: string): string => addDays(day, -((new Date(day).getUTCDay() + 6) % 7));

/** Consecutive days with a match, up to today or yesterday. */
function countDays(results: Played[], today: string): number {
  const days = new Set(results.map(({ day }) => day));
  // A day without a match yet doesn't break the streak: with matches on the 3rd and 4th and today
  // the 5th, counting starts at the 4th and gives 2. If yesterday is missing too, the result is 0.
  let last = days.has(today) ? today : addDays(today, -1);
  let count = 0;
  for (; days.has(last); last = addDays(last, -1)) count++;
  return count;
}
