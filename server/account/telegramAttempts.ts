import { randomBytes } from "node:crypto";
import type { Core } from "../core/core";
import type { Database } from "../core/database";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Stranger } from "../outside/strangers";

const lifetime = 10 * 60_000;

/** Where a sign-in began, or a link request if a user is signed in. */
interface Beginner {
  device: string;
  user?: number;
  /** The redirect URL for after Telegram. */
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
  db.addColumn("telegram_attempts", "code TEXT");
}

export function beginTelegram({ clock, db }: Core, { device, user, callback }: Beginner) {
  const state = createSecret();
  const ends = clock.now() + lifetime;
  db.run("DELETE FROM telegram_attempts WHERE ends < ?", clock.now());
  db.insert("telegram_attempts", { state, device, user, callback, ends });
  return { state, expiresAt: clock.stamp(ends) };
}

/**
 * Records the answer from Telegram; without a `stranger`, the user declined. Only the first answer counts. Returns
 * the redirect URL. Its code proves that the sign-in was answered where it began, not by a victim who was sent the
 * link.
 */
export function answerTelegram({ clock, db }: Core, state: string, stranger?: Stranger): string | undefined {
  const answer = stranger && JSON.stringify(stranger);
  db.run(
    "UPDATE telegram_attempts SET isAnswered = 1, stranger = ?, code = ? WHERE state = ? AND NOT isAnswered",
    answer,
    createSecret(),
    state,
  );
  const attempt = db.get<{ callback: string; code: string; isSame: number }>(
    "SELECT callback, code, stranger IS ? AS isSame FROM telegram_attempts WHERE state = ? AND ends > ?",
    answer,
    state,
    clock.now(),
  );
  if (!attempt) return undefined;
  const { callback, code, isSame } = attempt;
  return `${callback}?${new URLSearchParams({ state, ...(isSame && { code }) })}`;
}

/** Redeems the answer once, for the device and user that began, with the code from the redirect. */
export function finishTelegram({ clock, db }: Core, input: Input, user?: number): Stranger {
  const state = input.text("state");
  const attempt = db.get<{ isAnswered: number; stranger: string | null; code: string | null }>(
    "SELECT isAnswered, stranger, code FROM telegram_attempts WHERE state = ? AND device = ? AND user IS ? AND ends > ?",
    state,
    input.text("deviceId"),
    user,
    clock.now(),
  );
  const isOver = !attempt || (attempt.isAnswered && attempt.code !== input.text("code"));
  if (isOver) throw new Refusal(400, "This sign-in is over. Please start again.");
  if (!attempt.isAnswered) {
    const fields = { errorCode: "TELEGRAM_MOBILE_AUTH_NOT_READY" };
    throw new Refusal(409, "Telegram mobile auth is not ready yet", { fields });
  }
  db.run("DELETE FROM telegram_attempts WHERE state = ?", state);
  if (!attempt.stranger) throw new Refusal(403, "You did not let Selvara in");
  return JSON.parse(attempt.stranger);
}

const createSecret = () => randomBytes(24).toString("base64url");
