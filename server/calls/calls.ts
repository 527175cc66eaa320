/*
 * Sets up the signalling and the relay list, then adds the routes used after a call. Both kinds of
 * report end in one shared function, which stores a row for each user, call and topic; donations
 * go through the wallet instead.
 */
import type { FastifyInstance, FastifyRequest } from "fastify";
import type { Core } from "../core/core";
import { iceServers } from "./iceServers";
import { ringing } from "./ringing";

const reportLifetime = 90 * 24 * 3_600_000;
/**
 * Reports are stored whole, so this limit in bytes also bounds the size of a row.
 */
const reportLimit = { bodyLimit: 16_384 };

export function calls(api: FastifyInstance, core: Core) {
  const { clock, db, wallet } = core;
  ringing(core);
  iceServers(api, core);
  db.exec(`
    CREATE TABLE IF NOT EXISTS call_reports (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      callSessionId TEXT NOT NULL,
      topic TEXT NOT NULL,
      report TEXT NOT NULL,
      at INTEGER NOT NULL,
      PRIMARY KEY (user, callSessionId, topic)
    ) WITHOUT ROWID;
    CREATE INDEX IF NOT EXISTS call_reports_by_time ON call_reports (at);
  `);

  api.post("/calls/diagnostics", reportLimit, async (request) => {
    // An event "call_ended" with the result "local" becomes the topic "call_ended:local", so
    // another result gets its own row.
    const { input } = request;
    return keep(`${input.requiredText("event", 100)}:${input.text("result", 100)}`, request);
  });

  api.post("/calls/feedback", reportLimit, async (request) => {
    // The value isn't used here: reading it rejects a body without a rating before anything is
    // stored.
    request.input.id("rating");
    return keep("feedback", request);
  });

  // Paid once for each call: a repeated request is a retry.
  api.post("/calls/support-transfer", async ({ user, input }) => {
    const deed = `call-support:${input.requiredText("callSessionId", 100)}`;
    return db.transact(() => {
      wallet.spend(user.ID, { deed, description: "Support after a call", amount: input.id("amount") });
      return { ok: true };
    });
  });

  /** Saves a report for the operators. A repeated one replaces the first. */
  function keep(topic: string, { user, input, body }: FastifyRequest) {
    const now = clock.now();
    // Old rows go whenever a new report arrives, so no timer is needed.
    db.run("DELETE FROM call_reports WHERE at < ?", now - reportLifetime);
    db.run(
      "INSERT OR REPLACE INTO call_reports (user, callSessionId, topic, report, at) VALUES (?, ?, ?, ?, ?)",
      user.ID,
      input.requiredText("callSessionId", 100),
      topic,
      JSON.stringify(body),
      now,
    );
    return { ok: true };
  }
}
