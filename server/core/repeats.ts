import type { Clock } from "./clock";
import type { Database } from "./database";

const kept = 7 * 24 * 3_600_000;

/**
 * Idempotency: lets phones send a call again when they don't know whether it arrived: the second one gets the first
 * answer.
 */
export class Repeats {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS repeats (
        caller INTEGER NOT NULL,
        request TEXT NOT NULL,
        answer TEXT NOT NULL,
        at INTEGER NOT NULL,
        PRIMARY KEY (caller, request)
      ) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS repeats_by_time ON repeats (at);
      CREATE TRIGGER IF NOT EXISTS repeats_go_with_caller BEFORE DELETE ON users BEGIN
        DELETE FROM repeats WHERE caller = OLD.id;
      END;
    `);
  }

  /** `request` is an id that the client made for this one deed. Without an id every call counts. */
  once<Answer>(caller: number | undefined, request: string, work: () => Answer): Answer {
    if (!request) return work();
    return this.db.transact(() => {
      const now = this.clock.now();
      this.db.run("DELETE FROM repeats WHERE at < ?", now - kept);
      const first = this.db.get<{ answer: string }>(
        "SELECT answer FROM repeats WHERE caller = ? AND request = ?",
        caller ?? 0,
        request,
      );
      if (first) return JSON.parse(first.answer);
      const answer = work();
      this.db.insert("repeats", { caller: caller ?? 0, request, answer: JSON.stringify(answer), at: now });
      return answer;
    });
  }
}
