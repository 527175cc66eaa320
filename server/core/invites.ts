import { randomInt } from "node:crypto";
import type { LeadingPushType } from "features/notifications";
import type { ReferralStats } from "features/referral";
import { type Accounts, nameOf } from "./accounts";
import type { Clock } from "./clock";
import type { Database } from "./database";
import type { Pushes } from "./pushes";
import { Refusal } from "./refusal";
import type { Text } from "./texts";
import type { Wallet } from "./wallet";

/** Without letters and digits that look alike. */
const letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

/** In QMX: the new user's gift, and the inviter's reward once the new user is active. */
const welcomeGift = 50;
const thanks = 100;

interface Invitation {
  inviter: number | null;
  joinedAt: number | null;
  activeAt: number | null;
}

interface InvitedFriend {
  user: number;
  joinedAt: number;
  activeAt: number | null;
}

/** Referrals. Each user has one invite code, and can be invited by one other user at most. */
export class Invites {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly accounts: Accounts,
    readonly wallet: Wallet,
    readonly pushes: Pushes,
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
        joinedAt INTEGER,
        activeAt INTEGER
      );
      CREATE INDEX IF NOT EXISTS invitations_of_inviter ON invitations (inviter, joinedAt);
    `);
  }

  codeOf(user: number): string {
    const known = this.db.get<{ code: string }>("SELECT code FROM invite_codes WHERE user = ?", user);
    if (known) return known.code;
    const code = Array.from({ length: 8 }, () => letters[randomInt(letters.length)]).join("");
    this.db.insert("invite_codes", { code, user });
    return code;
  }

  /**
   * Idempotent, because sign-up sends the code with each of its steps. A known code is accepted even if the inviter
   * has left since.
   */
  accept(user: number, typed: string) {
    const code = typed.trim().toUpperCase();
    const isKnown = this.db.get("SELECT 1 FROM invitations WHERE user = ? AND code = ?", user, code);
    if (!code || isKnown) return;
    const inviter = this.db.get<{ user: number }>("SELECT user FROM invite_codes WHERE code = ?", code)?.user;
    if (!inviter || inviter === user) throw new Refusal(400, "There is no such invite code");
    this.db.run(
      `INSERT INTO invitations (user, code, inviter) VALUES (?, ?, ?)
       ON CONFLICT DO UPDATE SET code = excluded.code, inviter = excluded.inviter WHERE joinedAt IS NULL`,
      user,
      code,
      inviter,
    );
  }

  /**
   * Called when a sign-up is complete. An invited user is promised a gift. `past` is the time if it was in the past.
   */
  welcome(user: number, past?: number) {
    const invitation = this.#find(user);
    if (!invitation || invitation.joinedAt) return;
    this.db.transact(() => {
      this.db.run("UPDATE invitations SET joinedAt = ? WHERE user = ?", past ?? this.clock.now(), user);
      this.wallet.promise(user, "invited", welcomeGift);
    });
    if (past) return;
    this.#notify(
      invitation,
      "referral_joined",
      user,
      "Your friend is here",
      "{name} came with your invitation",
    );
  }

  /** Called on a user's first real activity. The first time, the promised gift is paid out and the inviter rewarded. */
  activate(user: number, past?: number) {
    const invitation = this.#find(user);
    if (!invitation?.joinedAt || invitation.activeAt) return;
    const { inviter } = invitation;
    const at = past ?? this.clock.now();
    this.db.transact(() => {
      this.db.run("UPDATE invitations SET activeAt = ? WHERE user = ?", at, user);
      this.wallet.fulfil(user, "invited", { description: "Invited by a friend", at });
      if (!inviter) return;
      const about = nameOf(this.accounts.get(user));
      const reward = { deed: `invited:${user}`, amount: thanks, bonus: thanks, at };
      this.wallet.credit(inviter, { ...reward, description: "{about} has joined in", about }, "bonus");
    });
    if (past) return;
    this.pushes.send(user, (say) => ({
      notification: {
        title: say("50 QMX are yours"),
        body: say("A gift from Selvara and the friend who invited you"),
      },
      data: { type: "wallet_activated" },
    }));
    this.#notify(
      invitation,
      "referral_activated",
      user,
      "+100 bonus QMX",
      "{name} has joined in. Thank you!",
    );
  }

  /** Users who joined with the inviter's code, newest first. */
  friendsOf(inviter: number, limit: number): InvitedFriend[] {
    return this.db.all(
      `SELECT user, joinedAt, activeAt FROM invitations WHERE inviter = ? AND joinedAt IS NOT NULL
       ORDER BY joinedAt DESC, user DESC LIMIT ?`,
      inviter,
      limit,
    );
  }

  statistics(inviter: number): ReferralStats {
    const counts = this.db.get<{ invited: number; active: number }>(
      "SELECT count(joinedAt) AS invited, count(activeAt) AS active FROM invitations WHERE inviter = ?",
      inviter,
    );
    return {
      totalInvited: counts?.invited ?? 0,
      activeInvited: counts?.active ?? 0,
      totalEarned: this.wallet.earnedBy(inviter, "invited:*"),
    };
  }

  #find(user: number): Invitation | undefined {
    return this.db.get("SELECT inviter, joinedAt, activeAt FROM invitations WHERE user = ?", user);
  }

  #notify({ inviter }: Invitation, type: LeadingPushType, friend: number, title: Text, body: Text) {
    if (!inviter) return;
    const name = nameOf(this.accounts.get(friend));
    this.pushes.send(inviter, (say) => ({
      notification: { title: say(title), body: say(body, { name }) },
      data: { type, userId: String(friend) },
    }));
  }
}
