import { randomInt } from "node:crypto";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { Refusal } from "./refusal";

/** Without letters and digits that look alike. */
const letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

/** Who brought whom. Everybody has one code to give away, and comes in with the code of one other person at most. */
export class Invites {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS invite_codes (
        code TEXT PRIMARY KEY,
        user INTEGER NOT NULL UNIQUE REFERENCES users ON DELETE CASCADE
      ) WITHOUT ROWID;
      CREATE TABLE IF NOT EXISTS invitations (
        user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
        code TEXT NOT NULL,
        inviter INTEGER REFERENCES users ON DELETE SET NULL,
        at INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS invitations_of_inviter ON invitations (inviter);
    `);
  }

  codeOf(user: number): string {
    const known = this.db.get<{ code: string }>("SELECT code FROM invite_codes WHERE user = ?", user);
    if (known) return known.code;
    const code = Array.from({ length: 8 }, () => letters[randomInt(letters.length)]).join("");
    this.db.run("INSERT INTO invite_codes (code, user) VALUES (?, ?)", code, user);
    return code;
  }

  /** Sign-up sends the code with each of its steps. It counts once, even if the inviter has left in between. */
  accept(user: number, typed: string) {
    const code = typed.trim().toUpperCase();
    const isKnown = this.db.get("SELECT 1 FROM invitations WHERE user = ? AND code = ?", user, code);
    if (!code || isKnown) return;
    const inviter = this.db.get<{ user: number }>("SELECT user FROM invite_codes WHERE code = ?", code)?.user;
    if (!inviter || inviter === user) throw new Refusal(400, "There is no such invite code");
    this.db.run(
      "INSERT OR REPLACE INTO invitations (user, code, inviter, at) VALUES (?, ?, ?, ?)",
      user,
      code,
      inviter,
      this.clock.now(),
    );
  }
}
