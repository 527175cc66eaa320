/*
 * Serves the two steps of the simulated Telegram sign-in: a page to choose a person, and the
 * answer that its links lead to. The state passes through both in the URL, and nothing is stored
 * here.
 */
import type { FastifyInstance } from "fastify";
import { answerTelegram } from "../account/telegramAttempts";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { drawNote, drawSignInPage, languageOf } from "./signInPage";
import { findStranger } from "./strangers";

/** A stand-in for the Telegram bot that confirms a sign-in. */
export function telegram(app: FastifyInstance, core: Core) {
  app.get("/outside/telegram/launch", async (request, reply) => {
    const lang = languageOf(request);
    const state = new Input(request.query).requiredText("state", 300);
    reply.type("text/html; charset=utf-8");
    return drawSignInPage({
      provider: "telegram",
      language: lang,
      // Relative to the current page, so it leads to /outside/telegram/answer. Declining sends an
      // empty person, for whom findStranger returns undefined.
      leadTo: (stranger) => `answer?${new URLSearchParams({ state, lang, person: stranger?.id ?? "" })}`,
    });
  });

  app.get("/outside/telegram/answer", async (request, reply) => {
    const input = new Input(request.query);
    const state = input.requiredText("state", 300);
    const wayBack = answerTelegram(core, state, findStranger("telegram", input.text("person")));
    if (wayBack) return reply.redirect(wayBack);
    reply.type("text/html; charset=utf-8");
    return drawNote(languageOf(request), "telegram", "This sign-in is over. Please start again.");
  });
}
