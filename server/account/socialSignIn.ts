/*
 * Registers sign-in and linking through Google, VK and Telegram, and the list of linked providers.
 * Each way first turns the request into a `Stranger`, the person as the provider knows them;
 * `enter` then opens a session for them, or `link` ties them to the signed-in user. Google and VK
 * do this in one request, while Telegram begins an attempt, waits for the answer and redeems it
 * later.
 */
import type { AuthLinkAnswer, AuthPayload, LinkedAuthProviders } from "core/session/user";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { open } from "../core/callers";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { readGoogleToken } from "../outside/google";
import type { Stranger } from "../outside/strangers";
import { redeemVkCode } from "../outside/vk";
import { originOf } from "../web";
import { createIdentities, enter, link, listWays, providers, unlink } from "./identities";
import { beginTelegram, createTelegramAttempts, finishTelegram } from "./telegramAttempts";

export function socialSignIn(api: FastifyInstance, core: Core) {
  createIdentities(core.db);
  createTelegramAttempts(core.db);

  const readers = {
    google: (input: Input) => readGoogleToken(input.text("idToken")),
    vk: (input: Input) => redeemVkCode(core, input),
  };
  // Both providers get the same two routes; login is open, but linking needs a signed-in user.
  for (const [provider, read] of Object.entries(readers)) {
    api.post(`/auth/${provider}/login`, open, async (request): Promise<AuthPayload> => {
      return enter(core, requireAnswer(read(request.input)), request);
    });
    api.post(`/auth/${provider}/link`, async ({ user, input }): Promise<AuthLinkAnswer> => {
      return link(core, user, requireAnswer(read(input)));
    });
  }

  const begin = (request: FastifyRequest, user?: number) => {
    const device = request.input.requiredText("deviceId");
    // Only browsers send an Origin; the phone app returns through its own URL scheme. A host from the request must
    // never be used: the code in the redirect would be sent there.
    const home = request.headers.origin ? "/" : "selvara://";
    const attempt = beginTelegram(core, { device, user, callback: `${home}auth/telegram/callback` });
    const query = new URLSearchParams({ state: attempt.state, lang: request.language });
    return { ...attempt, launchUrl: `${originOf(request)}/outside/telegram/launch?${query}` };
  };
  api.post("/auth/telegram/mobile/start", open, async (request) => begin(request));
  api.post("/auth/telegram/link/start", async (request) => begin(request, request.user.ID));

  api.post("/auth/telegram/mobile/exchange", open, async (request): Promise<AuthPayload> => {
    return enter(core, finishTelegram(core, request.input), request);
  });
  api.post("/auth/telegram/link", async ({ user, input }): Promise<AuthLinkAnswer> => {
    // The ID must equal the one stored at the start; an attempt begun without a user never
    // matches.
    return link(core, user, finishTelegram(core, input, user.ID));
  });

  api.get("/auth/providers", async ({ user }): Promise<LinkedAuthProviders> => listWays(core, user));
  api.delete("/auth/providers/:provider", async ({ user, input }): Promise<AuthLinkAnswer> => {
    return unlink(core, user, input.choice("provider", providers));
  });
}

/**
 * The readers return undefined for a token or code they don't accept; this makes it a 400.
 */
function requireAnswer(stranger: Stranger | undefined): Stranger {
  if (!stranger) throw new Refusal(400, "This sign-in is over. Please start again.");
  return stranger;
}
