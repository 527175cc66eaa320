/*
 * Routes with which users manage the push tokens of their devices, ask for the deletion of their
 * account, or delete it at once. A request is only recorded in a table, while a deletion runs in
 * one transaction and then cleans up what lies outside the database.
 */
import type { FastifyInstance, FastifyRequest } from "fastify";
import { bearerOf } from "../core/callers";
import type { Core } from "../core/core";

export function account(api: FastifyInstance, core: Core) {
  const { accounts, db, deals, events, live, pushes, sessions, uploads } = core;
  const sessionOf = (request: FastifyRequest) => sessions.find(bearerOf(request) ?? "")?.session;

  api.post("/push-tokens/register", async (request) => {
    const { user, input } = request;
    const [device, platform] = [input.text("deviceId"), input.text("platform")];
    const provider = input.text("provider") || undefined;
    pushes.register(user.ID, sessionOf(request), input.requiredText("token"), { device, platform, provider });
    return { ok: true };
  });

  // Older app versions only know this route.
  api.put("/update-push-token", async (request) => {
    pushes.register(request.user.ID, sessionOf(request), request.input.requiredText("pushToken"));
    return { ok: true };
  });

  api.post("/push-tokens/unregister", async ({ user, input }) => {
    pushes.unregister(user.ID, input.text("token"), input.text("deviceId"));
    return { ok: true };
  });

  api.post("/account/deletion-request", async ({ user }) => {
    // The user is the primary key, so asking twice keeps the one row.
    db.run("INSERT OR IGNORE INTO deletion_requests (user) VALUES (?)", user.ID);
    return { ok: true };
  });

  api.delete("/account", async ({ user }) => {
    // The farewell is emitted while the account still exists, so its listeners can hand things
    // over before the row goes. Connections and uploaded files aren't part of the transaction, so
    // they follow once it has succeeded.
    db.transact(() => {
      deals.concludeAllOf(user.ID);
      events.emit("farewell", user.ID);
      sessions.endForGood(user.ID);
      accounts.remove(user.ID);
    });
    live.disconnect(user.ID);
    await uploads.removeAllOf(user.ID);
    return { ok: true };
  });

  db.exec(
    "CREATE TABLE IF NOT EXISTS deletion_requests (user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE)",
  );
}
