/*
 * Registers the routes for signing in, creating an account, renewing tokens and signing out. Login
 * and registration end in the same step, which opens a session for the device and returns the user
 * together with its tokens. The refresh token from there later renews the session or ends it. All
 * four routes are marked open, since their callers may have no valid access token.
 */
import type { AuthPayload, User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import { bearerOf, open } from "./core/callers";
import type { Core } from "./core/core";
import { hashPassword, isPassword } from "./core/passwords";
import { Refusal } from "./core/refusal";

/** What people may call themselves. Staff roles are given by staff. */
const roles = ["user", "in_goodness", "yogi", "devotee"] as const;

export function signIn(api: FastifyInstance, { accounts, sessions, live, pushes }: Core) {
  const welcome = (user: User, device: string): AuthPayload => ({ user, ...sessions.open(user.ID, device) });

  api.post("/login", open, async ({ input }) => {
    const account = accounts.findByEmail(readEmail(input.text("email")));
    // Also runs for an unknown address, with an undefined hash. Both failures then give the same
    // answer, which doesn't reveal whether the account exists.
    const isRight = await isPassword(input.text("password"), account?.password);
    if (!account || !isRight) throw new Refusal(401, "Wrong e-mail address or password");
    return welcome(account.user, input.text("deviceId"));
  });

  api.post("/register", open, async ({ input, language }) => {
    const email = readEmail(input.text("email"));
    const profile = {
      email,
      role: input.choice("role", roles),
      godModeEnabled: input.flag("godModeEnabled"),
      isProfileComplete: false,
      language,
    };
    if (!/^[^\s@]+@[^\s@]+$/.test(email)) throw new Refusal(400, "Please enter a valid e-mail address");
    const hash = await hashPassword(input.requiredText("password"));
    // Checked after the hashing, not before: nothing is awaited between this line and create, so
    // two simultaneous requests for one address can't both pass.
    if (accounts.findByEmail(email)) throw new Refusal(409, "This e-mail address already has an account");
    return welcome(accounts.create(profile, hash), input.text("deviceId"));
  });

  api.post("/auth/refresh", open, async ({ input }) => {
    const tokens = sessions.refresh(input.text("refreshToken"));
    if (!tokens) throw new Refusal(401, "Please sign in again");
    return tokens;
  });

  // Whoever holds a token of the session may end it, even if the token ran out.
  api.post("/auth/logout", open, async (request) => {
    const { input } = request;
    // The bearer token is the fallback when the refresh token is missing or unknown. If neither
    // leads to a session, the answer is still a success, so signing out can be repeated.
    const found = sessions.find(input.text("refreshToken")) ?? sessions.find(bearerOf(request) ?? "");
    if (found) {
      sessions.end(found.session);
      live.disconnect(found.user, found.session);
      pushes.unregister(found.user, input.text("pushToken"), input.text("deviceId"));
    }
    return {};
  });
}

/**
 * Login and registration must both use this, or an address typed with capitals would miss its
 * account or get a second one.
 */
function readEmail(typed: string): string {
  return typed.trim().toLowerCase();
}
