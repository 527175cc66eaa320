import { randomBytes } from "node:crypto";
import type { Core } from "../core/core";
import type { Database } from "../core/database";
import { Refusal } from "../core/refusal";
import type { Stranger } from "../outside/strangers";

const lifetime = 10 * 60_000;

/** Who begins a sign-in, or a link when they are signed in already, and from where. */
interface Beginner {
  device: string;
  user?: number;
  /** Where Telegram sends them back to. */
  callback: string;
}

export function createTelegramAttempts(db: Database) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS telegram_attempts (
      state TEXT PRIMARY KEY,
      device TEXT NOT NULL,
      user INTEGER REFERENCES users ON DELETE CASCADE,
      callback TEXT NOT NULL,
      ends INTEGER NOT NULL,
      isAnswered INTEGER NOT NULL DEFAULT 0,
      stranger TEXT
    ) WITHOUT ROWID
  `);
}

export function beginTelegram({ clock, db }: Core, { device, user, callback }: Beginner) {
  const state = randomBytes(24).toString("base64url");
  const ends = clock.now() + lifetime;
  db.run("DELETE FROM telegram_attempts WHERE ends < ?", clock.now());
  db.run(
    "INSERT INTO telegram_attempts (state, device, user, callback, ends) VALUES (?, ?, ?, ?, ?)",
    state,
    device,
    user,
    callback,
    ends,
  );
  return { state, expiresAt: clock.stamp(ends) };
}

/** What somebody answered at Telegram: who they are, or that they don't want to. The first answer counts. */
export function answerTelegram({ clock, db }: Core, state: string, stranger?: Stranger): string | undefined {
  const attempt = db.get<{ callback: string }>(
    "SELECT callback FROM telegram_attempts WHERE state = ? AND ends > ?",
    state,
    clock.now(),
  );
  db.run(
    "UPDATE telegram_attempts SET isAnswered = 1, stranger = ? WHERE state = ? AND NOT isAnswered",
    stranger && JSON.stringify(stranger),
    state,
  );
  return attempt?.callback;
}

/** Gives the answer once, to the device and the account that began. */
export function finishTelegram({ clock, db }: Core, state: string, device: string, user?: number): Stranger {
  const attempt = db.get<{ isAnswered: number; stranger: string | null }>(
    "SELECT isAnswered, stranger FROM telegram_attempts WHERE state = ? AND device = ? AND user IS ? AND ends > ?",
    state,
    device,
    user,
    clock.now(),
  );
  if (!attempt) throw new Refusal(400, "This sign-in is over. Please start again.");
  if (!attempt.isAnswered) {
    const fields = { errorCode: "TELEGRAM_MOBILE_AUTH_NOT_READY" };
    throw new Refusal(409, "Telegram mobile auth is not ready yet", { fields });
  }
  db.run("DELETE FROM telegram_attempts WHERE state = ?", state);
  if (!attempt.stranger) throw new Refusal(403, "You did not let Selvara in");
  return JSON.parse(attempt.stranger);
}
