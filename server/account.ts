/*
 * Registers the routes by which users change their own account: nickname, avatar, push tokens and
 * deletion. They act on the user of the request and take no user ID from the input. The table for
 * deletion requests is created while the routes are registered, before any of them can run.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "./core/core";
import { images } from "./core/fileTypes";
import { Refusal } from "./core/refusal";

export function account(api: FastifyInstance, { accounts, db, live, pushes, uploads }: Core) {
  api.patch("/profile/nickname", async ({ user, input }) => {
    const nickname = input.text("nickname").trim().replace(/^@/, "");
    if (!/^[\p{L}\p{M}\d._]{3,30}$/u.test(nickname)) {
      const code = "nickname_invalid";
      throw new Refusal(400, "A nickname has 3 to 30 letters, digits, dots or underscores", { code });
    }
    // Finding the user's own row is no conflict, so sending the current nickname again works.
    const owner = db.get<{ id: number }>("SELECT id FROM users WHERE nickname = ?", nickname.toLowerCase());
    if (owner && owner.id !== user.ID) {
      throw new Refusal(409, "This nickname is taken", { code: "profile_conflict" });
    }
    return { user: accounts.update(user.ID, { nickname }) };
  });

  api.post("/upload-avatar", async (request) => {
    const { user } = request;
    const { url } = await uploads.receive(request, "avatar", images, 10);
    // The old picture is removed last, so a failed upload leaves the account with its previous
    // one.
    accounts.update(user.ID, { avatarUrl: url });
    await uploads.remove(user.avatarUrl);
    return { avatarUrl: url };
  });

  api.post("/push-tokens/register", async ({ user, input }) => {
    pushes.register(user.ID, input.requiredText("token"), input.text("deviceId"), input.text("platform"));
    return { ok: true };
  });

  // Older versions of the app know only this call.
  api.put("/update-push-token", async ({ user, input }) => {
    pushes.register(user.ID, input.requiredText("pushToken"));
    return { ok: true };
  });

  api.post("/push-tokens/unregister", async ({ user, input }) => {
    pushes.unregister(user.ID, input.text("token"), input.text("deviceId"));
    return { ok: true };
  });

  api.post("/account/deletion-request", async ({ user }) => {
    // The user is the primary key, so a repeated request changes nothing and still succeeds.
    db.run("INSERT OR IGNORE INTO deletion_requests (user) VALUES (?)", user.ID);
    return { ok: true };
  });

  api.delete("/account", async ({ user }) => {
    accounts.remove(user.ID);
    live.disconnect(user.ID);
    await uploads.remove(user.avatarUrl);
    return { ok: true };
  });

  db.exec(
    "CREATE TABLE IF NOT EXISTS deletion_requests (user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE)",
  );
}
