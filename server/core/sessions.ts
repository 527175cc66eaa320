import { createHash, createHmac, randomBytes } from "node:crypto";
import type { ACCOUNT_DELETED } from "core/session/tokens";
import type { AuthTokens } from "core/session/user";
import type { Clock } from "./clock";
import type { Database } from "./database";

const refreshLife = 60 * 24 * 3_600_000;

interface Pair {
  id: number;
  session: number;
  seed: string;
  used: number;
}

/**
 * Sign-in sessions, one per device. A session has a chain of token pairs, each obtained with the refresh token of the
 * previous one. Only hashes are stored.
 */
export class Sessions {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly accessLife: number,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS sessions (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        device TEXT NOT NULL
      );
      CREATE TABLE IF NOT EXISTS token_pairs (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        session INTEGER NOT NULL REFERENCES sessions ON DELETE CASCADE,
        boughtWith INTEGER UNIQUE,
        seed TEXT NOT NULL,
        access TEXT NOT NULL UNIQUE,
        refresh TEXT NOT NULL UNIQUE,
        accessEnds INTEGER NOT NULL,
        refreshEnds INTEGER NOT NULL,
        used INTEGER NOT NULL DEFAULT 0
      );
      CREATE TABLE IF NOT EXISTS deleted_tokens (hash TEXT PRIMARY KEY, until INTEGER NOT NULL) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS sessions_of_user ON sessions (user);
      CREATE INDEX IF NOT EXISTS pairs_of_session ON token_pairs (session);
    `);
  }

  open(user: number, device: string): AuthTokens {
    return this.db.transact(() => {
      this.#dropEnded();
      const { id } = this.db.insert("sessions", { user, device });
      return this.#issue(id, randomToken(), randomToken());
    });
  }

  authenticate(accessToken: string): { session: number; user: number } | undefined {
    const pair = this.db.get<Pair & { user: number }>(
      `SELECT token_pairs.id, session, used, user FROM token_pairs JOIN sessions ON sessions.id = session
       WHERE access = ? AND accessEnds > ?`,
      hash(accessToken),
      this.clock.now(),
    );
    if (pair && !pair.used) this.#markUsed(pair.id);
    return pair;
  }

  /**
   * Returns the next token pair, or undefined when the refresh token is no longer valid. Until the new pair is used,
   * the old token returns the same pair again: the response may have been lost, or another tab may have refreshed at
   * the same time.
   */
  refresh(refreshToken: string): AuthTokens | undefined {
    return this.db.transact(() => {
      const pair = this.db.get<Pair>(
        "SELECT id, session FROM token_pairs WHERE refresh = ? AND refreshEnds > ?",
        hash(refreshToken),
        this.clock.now(),
      );
      if (!pair) return undefined;
      const next = this.db.get<Pair>("SELECT seed, used FROM token_pairs WHERE boughtWith = ?", pair.id);
      if (next?.used) return undefined;
      this.#markUsed(pair.id);
      this.#dropBefore(pair);
      return this.#issue(pair.session, next?.seed ?? randomToken(), refreshToken, pair.id);
    });
  }

  /** The session of a token, even an expired one. */
  find(token: string): { session: number; user: number } | undefined {
    return this.db.get(
      `SELECT session, user FROM token_pairs JOIN sessions ON sessions.id = session
       WHERE refresh = ?1 OR access = ?1`,
      hash(token),
    );
  }

  /** Whether no request has used this session yet. */
  isUnused(session: number): boolean {
    const pair = this.db.get<{ used: number | null }>(
      "SELECT max(used) AS used FROM token_pairs WHERE session = ?",
      session,
    );
    return pair?.used === 0;
  }

  end(session: number) {
    this.db.run("DELETE FROM sessions WHERE id = ?", session);
  }

  endAll(user: number) {
    this.db.run("DELETE FROM sessions WHERE user = ?", user);
  }

  /**
   * For an account that is about to be deleted. Its token hashes are kept for a while, so that the user's other
   * devices learn of the deletion and erase their local data.
   */
  endForGood(user: number) {
    const until = this.clock.now() + refreshLife;
    for (const kind of ["access", "refresh"])
      this.db.run(
        `INSERT OR IGNORE INTO deleted_tokens (hash, until)
         SELECT ${kind}, ? FROM token_pairs JOIN sessions ON sessions.id = session WHERE user = ?`,
        until,
        user,
      );
    this.endAll(user);
  }

  /** The error code that tells the app why a token is invalid. */
  explainEnd(token: string): typeof ACCOUNT_DELETED | undefined {
    const sql = "SELECT 1 FROM deleted_tokens WHERE hash = ? AND until > ?";
    return this.db.get(sql, hash(token), this.clock.now()) ? "account_deleted" : undefined;
  }

  /** Expires the access tokens only, so that the app can refresh them. */
  endAccess(user: number) {
    const ofUser = "session IN (SELECT id FROM sessions WHERE user = ?)";
    this.db.run(`UPDATE token_pairs SET accessEnds = 0 WHERE ${ofUser}`, user);
  }

  /**
   * Both tokens are derived from the seed and the refresh token used, so the same pair can be issued again without
   * being stored.
   */
  #issue(session: number, seed: string, buyer: string, boughtWith?: number): AuthTokens {
    const derive = (kind: string) =>
      createHmac("sha256", seed).update(`${kind}:${buyer}`).digest("base64url");
    const accessToken = derive("access");
    const refreshToken = derive("refresh");
    const accessEnds = this.clock.now() + this.accessLife;
    const refreshEnds = this.clock.now() + refreshLife;
    this.db.insert("token_pairs", {
      session,
      boughtWith,
      seed,
      access: hash(accessToken),
      refresh: hash(refreshToken),
      accessEnds,
      refreshEnds,
    });
    return {
      accessToken,
      refreshToken,
      accessTokenExpiresAt: this.clock.stamp(accessEnds),
      refreshTokenExpiresAt: this.clock.stamp(refreshEnds),
      sessionId: session,
    };
  }

  #markUsed(pair: number) {
    this.db.note("UPDATE token_pairs SET used = 1 WHERE id = ?", pair);
  }

  /** Keeps this pair, whose successor is about to be issued (again), and older access tokens that are still valid. */
  #dropBefore({ id, session }: Pair) {
    this.db.run("DELETE FROM token_pairs WHERE boughtWith = ?", id);
    this.db.run(
      "DELETE FROM token_pairs WHERE session = ? AND id < ? AND accessEnds < ?",
      session,
      id,
      this.clock.now(),
    );
  }

  #dropEnded() {
    const now = this.clock.now();
    this.db.run("DELETE FROM token_pairs WHERE refreshEnds < ?", now);
    this.db.run("DELETE FROM deleted_tokens WHERE until < ?", now);
    this.db.run("DELETE FROM sessions WHERE id NOT IN (SELECT session FROM token_pairs)");
  }
}

function randomToken(): string {
  return randomBytes(32).toString("base64url");
}

function hash(token: string): string {
  return createHash("sha256").update(token).digest("base64url");
}
