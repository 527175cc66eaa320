import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

const statuses = ["pending", "approved", "rejected"] as const;

/** People who look for a partner ask those who know them for a good word. */
export function dating(api: FastifyInstance, { db }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS approval_requests (
      id INTEGER PRIMARY KEY,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      approver INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      status TEXT NOT NULL DEFAULT 'pending',
      note TEXT NOT NULL DEFAULT ''
    );
  `);

  api.get("/dating/approval-requests", async ({ user, input }) => {
    const status = input.choice("status", statuses);
    return db.get<{ count: number }>(
      "SELECT count(*) AS count FROM approval_requests WHERE approver = ? AND status = ?",
      user.ID,
      status,
    );
  });
}
