import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import type { Language } from "../core/texts";
import { addPastMatches } from "./demoPlayers";
import { Matches } from "./matches";
import { readMode } from "./modes";
import { Progress } from "./progress";
import { Queue } from "./queue";
import { Store } from "./store";

export function zevo(api: FastifyInstance, core: Core) {
  const { demo, secrets, wallet } = core;
  const progress = new Progress(core);
  const store = new Store(core, progress);
  const matches = new Matches(core, progress, store);
  const queue = new Queue(core, matches);
  secrets.push(
    "SELECT id, deed, amount FROM zevo_ledger",
    "SELECT id, user, price, usedAt FROM zevo_purchases",
  );
  demo.set("zevo", (people) => addPastMatches(core, { progress, store }, people));

  api.get("/games/zevo/bootstrap", async ({ user, input }) => {
    const language = readLocale(input);
    return {
      ...progress.describe(user, language),
      ...store.describe(user.ID, language),
      ...queue.describe(user.ID),
      leaderboard: [],
      metrics: {},
      availableQuestions: [],
    };
  });

  api.post("/games/zevo/queue/join", async ({ user, input, language }) =>
    queue.join(user.ID, readMode(input), input.text("location", 40), language),
  );

  api.post("/games/zevo/queue/leave", async ({ user, input }) => {
    queue.leave(user.ID, readMode(input));
    return { ok: true };
  });

  api.post("/games/zevo/lobby/:code/ready", async ({ user, input }) => ({
    match: matches.describeHead(matches.confirm(input.text("code"), user.ID)),
  }));

  api.get("/games/zevo/matches/:code", async ({ user, input }) =>
    matches.read(input.text("code"), user.ID, readLocale(input)),
  );

  api.post("/games/zevo/matches/:code/answer", async ({ user, input }) => {
    matches.answer(input.text("code"), user.ID, input);
    return { ok: true };
  });

  api.post("/games/zevo/matches/:code/siddhi", async ({ user, input }) => {
    matches.useSiddhi(input.text("code"), user.ID, input);
    return { ok: true };
  });

  api.get("/games/zevo/store", async () => ({ items: store.list() }));

  api.get("/games/zevo/balance", async ({ user }) => ({
    bonus: progress.balance(user.ID),
    real: wallet.balance(user.ID).balance,
  }));

  api.post("/games/zevo/store/purchase", async ({ user, input, language }) => {
    const code = input.requiredText("itemCode");
    const currency = input.choice("currency", ["bonus", "real"]);
    return store.buy(user, code, currency, language, { dedupKey: input.text("dedupKey", 200) });
  });

  api.post("/games/zevo/store/gift", async ({ user, input, language }) => store.give(user, input, language));
}

/** Russian is the fallback for languages that the game doesn't support. */
function readLocale(input: Input): Language {
  const locale = input.text("locale").trim().toLowerCase();
  return locale === "en" || locale === "hi" ? locale : "ru";
}
