/*
 * Lets users read and change their own profile, nickname and picture. General fields are checked
 * and saved elsewhere, inside a transaction opened here, while the nickname has a route with its
 * own rules. A new picture is announced as a change of the profile.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Refusal } from "../core/refusal";
import { saveProfile } from "./profileFields";

export function profile(api: FastifyInstance, core: Core) {
  const { accounts, db, events, invites, secrets, uploads } = core;
  secrets.push("SELECT id, profile, password, profile ->> 'dob' FROM users");

  api.get("/contacts/me", async ({ user }): Promise<User> => user);

  api.put("/update-profile", async ({ user, input }): Promise<{ user: User }> => {
    return db.transact(() => {
      // While the profile is incomplete, the save counts as part of the sign-up, so the role can
      // still be changed without a wait.
      const saved = saveProfile(core, user.ID, input, { isSignUp: !user.isProfileComplete });
      // Completes a sign-up that was abandoned before its last step.
      if (saved.isProfileComplete) invites.welcome(saved.ID);
      return { user: saved };
    });
  });

  api.patch("/profile/nickname", async ({ user, input }) => {
    const nickname = input.text("nickname").trim().replace(/^@/, "");
    // Marks are allowed beside letters because some scripts, and decomposed letters such as й,
    // need them.
    if (!/^[\p{L}\p{M}\d._]{3,30}$/u.test(nickname)) {
      const code = "nickname_invalid";
      throw new Refusal(400, "A nickname has 3 to 30 letters, digits, dots or underscores", { code });
    }
    const owner = accounts.findByNickname(nickname);
    if (owner && owner !== user.ID) {
      throw new Refusal(409, "This nickname is taken", { code: "profile_conflict" });
    }
    return { user: accounts.update(user.ID, { nickname }) };
  });

  api.post("/upload-avatar", async (request) => {
    const { user } = request;
    const { url } = await uploads.receive(request, "avatar", images, 10);
    accounts.update(user.ID, { avatarUrl: url });
    events.emit("profileChanged", user.ID);
    // The old picture goes last, so the profile doesn't point to a deleted file if an earlier step
    // fails.
    await uploads.remove(user.avatarUrl, user.ID);
    return { avatarUrl: url };
  });
}
