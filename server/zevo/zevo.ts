import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import type { Language } from "../core/texts";
import { playBefore } from "./demoPlayers";
import { Progress } from "./progress";
import { Store } from "./store";

export function zevo(api: FastifyInstance, core: Core) {
  const { demo, repeats, secrets, wallet } = core;
  const progress = new Progress(core);
  const store = new Store(core, progress);
  secrets.push(
    "SELECT id, deed, amount FROM zevo_ledger",
    "SELECT id, user, item, usedAt FROM zevo_purchases",
  );
  demo.set("zevo", (people) => playBefore(core, { progress, store }, people));

  api.get("/games/zevo/bootstrap", async ({ user, input }) => {
    const language = readLocale(input);
    const nobody = { dharma_duel: 0, sabha: 0, survival_in_samsara: 0 };
    return {
      ...progress.describe(user, language),
      ...store.describe(user.ID, language),
      queueDepth: nobody,
      modePlayerCounts: nobody,
      openMatches: [],
      openQueue: [],
      leaderboard: [],
      metrics: {},
      availableQuestions: [],
    };
  });

  api.get("/games/zevo/store", async () => ({ items: store.list() }));

  api.get("/games/zevo/balance", async ({ user }) => ({
    bonus: progress.balance(user.ID),
    real: wallet.balance(user.ID).balance,
  }));

  api.post("/games/zevo/store/purchase", async ({ user, input, language }) => {
    const code = input.requiredText("itemCode");
    const currency = input.choice("currency", ["bonus", "real"]);
    const buy = () => store.buy(user, code, currency, language);
    return repeats.once(user.ID, input.text("dedupKey", 200), buy);
  });

  api.post("/games/zevo/store/gift", async ({ user, input, language, deedId }) =>
    repeats.once(user.ID, deedId, () => store.give(user, input, language)),
  );
}

/** The game speaks Russian to whoever asks for a language that it doesn't know. */
function readLocale(input: Input): Language {
  const locale = input.text("locale").trim().toLowerCase();
  return locale === "en" || locale === "hi" ? locale : "ru";
}
