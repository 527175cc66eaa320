import type { AuthPayload } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { hashPassword, isPassword } from "../core/passwords";
import { Refusal } from "../core/refusal";
import { rateLimited, readEmail } from "../core/strangers";
import { saveProfile } from "./profileFields";

/**
 * Sign-up in two steps on the same route: the first creates the account, the second adds the profile. Either can be
 * repeated, because the response was lost or the user went back.
 */
export function registration(api: FastifyInstance, core: Core) {
  const { accounts, db, invites, sessions } = core;
  db.exec(`
    CREATE TABLE IF NOT EXISTS sign_ups (
      user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      session INTEGER NOT NULL
    )
  `);

  api.post("/register", rateLimited, async (request): Promise<AuthPayload> => {
    const { input, language } = request;
    const email = readEmail(input.text("email", 300));
    if (!/^[^\s@]+@[^\s@]+$/.test(email)) throw new Refusal(400, "Please enter a valid email address");
    const password = input.requiredText("password", 1000);
    const hash = await hashPassword(password);

    const known = accounts.findByEmail(email);
    const isOwner =
      known && ((await isPassword(password, known.password)) || request.caller?.ID === known.user.ID);
    if (known && !(isOwner && isSigningUp(known.user.ID)))
      throw new Refusal(409, "This email address already has an account");

    return db.transact(() => {
      const { ID } = known?.user ?? accounts.create({ email, language }, hash);
      const user = saveProfile(core, ID, input, { isSignUp: true });
      invites.accept(ID, input.text("invite_code") || input.text("inviteCode"));
      if (user.isProfileComplete) invites.welcome(ID);
      const tokens = sessions.open(ID, input.text("deviceId"));
      db.run("INSERT OR REPLACE INTO sign_ups (user, session) VALUES (?, ?)", ID, tokens.sessionId);
      return { user, ...tokens };
    });
  });

  /** The sign-up is open until a request uses the last token, because the response may have been lost. */
  function isSigningUp(user: number): boolean {
    if (!accounts.get(user).isProfileComplete) return true;
    const signUp = db.get<{ session: number }>("SELECT session FROM sign_ups WHERE user = ?", user);
    return !!signUp && sessions.isUnused(signUp.session);
  }
}
