/*
 * Registers the routes that open, renew and end a session. Login checks the password and hands
 * over to the session store, whose tokens the other two routes look up.
 */
import type { AuthPayload } from "core/session/user";
import type { FastifyInstance } from "fastify";
import { bearerOf, open } from "../core/callers";
import type { Core } from "../core/core";
import { isPassword } from "../core/passwords";
import { Refusal } from "../core/refusal";
import { rateLimited, readEmail } from "../core/strangers";

export function signIn(api: FastifyInstance, { accounts, sessions, live, pushes }: Core) {
  api.post("/login", rateLimited, async ({ input }): Promise<AuthPayload> => {
    const account = accounts.findByEmail(readEmail(input.text("email")));
    // Runs without an account too, so that both failures end in the same refusal below.
    const isRight = await isPassword(input.text("password"), account?.password);
    if (!account || !isRight) throw new Refusal(401, "Wrong email address or password");
    return { user: account.user, ...sessions.open(account.user.ID, input.text("deviceId")) };
  });

  api.post("/auth/refresh", open, async ({ input }) => {
    const refreshToken = input.text("refreshToken");
    const tokens = sessions.refresh(refreshToken);
    if (!tokens) throw new Refusal(401, "Please sign in again", { code: sessions.explainEnd(refreshToken) });
    return tokens;
  });

  // Any token of the session may end it, even an expired one.
  api.post("/auth/logout", open, async (request) => {
    const { input } = request;
    // The refresh token is tried first, then the bearer token of the header.
    const found = sessions.find(input.text("refreshToken")) ?? sessions.find(bearerOf(request) ?? "");
    // An unknown or ended session is no error, so a client can repeat the request.
    if (found) {
      sessions.end(found.session);
      live.disconnect(found.user, found.session);
      pushes.unregister(found.user, input.text("pushToken"), input.text("deviceId"));
    }
    return {};
  });
}
