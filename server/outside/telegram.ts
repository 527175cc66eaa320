import type { FastifyInstance } from "fastify";
import { answerTelegram } from "../account/telegramAttempts";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { preferredLanguage } from "../core/texts";
import { drawNote, drawSignInPage } from "./signInPage";
import { findStranger } from "./strangers";

/** Stands in for the bot that people confirm a sign-in to. */
export function telegram(app: FastifyInstance, core: Core) {
  app.get("/outside/telegram/launch", async ({ headers, query }, reply) => {
    const state = new Input(query).requiredText("state", 300);
    reply.type("text/html; charset=utf-8");
    return drawSignInPage({
      provider: "telegram",
      language: preferredLanguage(headers["accept-language"]),
      leadTo: (stranger) => `answer?${new URLSearchParams({ state, person: stranger?.id ?? "" })}`,
    });
  });

  app.get("/outside/telegram/answer", async ({ headers, query }, reply) => {
    const input = new Input(query);
    const state = input.requiredText("state", 300);
    const callback = answerTelegram(core, state, findStranger("telegram", input.text("person")));
    if (callback) return reply.redirect(`${callback}?${new URLSearchParams({ state })}`);
    reply.type("text/html; charset=utf-8");
    const language = preferredLanguage(headers["accept-language"]);
    return drawNote(language, "telegram", "This sign-in is over. Please start again.");
  });
}
