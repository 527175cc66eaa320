import type { Json } from "core/api/records";
import { getZevoModeConfig, toFrontendMode } from "../modes";
import { mapBootstrap, mapProfile, mapQuest, mapQuestProgress, mapQueueDepth } from "./bootstrap";
import { parseRecord } from "./localizeText";
import { isZevoActiveQueueStatus, normalizePhase } from "./matchRecords";
import {
  getZevoPreferredStoreCurrency,
  getZevoStoreSections,
  getZevoStoreSpendOptions,
  mapStoreItem,
} from "./storeRecords";

const json = (record: object) => record as unknown as Json;
const item = (code: string, type: string, more: object = {}) =>
  mapStoreItem(json({ code, type, nameEn: code, ...more }), "en");

test("modes go by the server's names and by ours, and what nobody knows is a duel", () => {
  expect(["survival_in_samsara", "survival", "dharma_duel", "chess", undefined].map(toFrontendMode)).toEqual([
    "survival",
    "survival",
    "duel",
    "duel",
    "duel",
  ]);
  expect(getZevoModeConfig("chess").id).toBe("duel");
  expect(mapQueueDepth(json({ dharma_duel: 3, survival: 7 }))).toEqual({ duel: 3, sabha: 0, survival: 7 });
});

test("a quest is read in one's own language, and in the nearest one where that is missing", () => {
  const read = (quest: object, language: "ru" | "en" | "hi") => mapQuest(json(quest), language).title;
  expect(read({ titleRu: "  ", titleEn: " Win ", titleHi: "जीतें" }, "ru")).toBe("Win");
  expect(read({ titleRu: "Победить", titleHi: "जीतें" }, "en")).toBe("Победить");
  expect(read({}, "hi")).toBe("");
});

test("what the server leaves empty leaves the game open", () => {
  const fields = Object.keys(mapBootstrap({}, "en"));
  const empty = Object.fromEntries(fields.map((field) => [field, null]));
  expect(mapBootstrap(json(empty), "en")).toEqual(mapBootstrap({}, "en"));
});

test("a profile begins at level 1, and each hundred points are a step", () => {
  expect(mapProfile(json({ experience: 250, rank: "king" }))).toMatchObject({
    rank: "seeker",
    level: 1,
    nextRankProgress: 0.5,
  });
  expect(mapProfile(json({ experience: -20 })).nextRankProgress).toBe(0);
  expect(mapQuestProgress(json({ code: "gita5", target: 0 }))).toMatchObject({ title: "gita5", target: 1 });
});

test("a match tells its phase even when the server names none", () => {
  const cases = [
    [" lobby ", "active", "resolved", "lobby"],
    ["", "finished", "resolved", "match_finished"],
    ["", "lobby", "", "lobby"],
    ["nap", "active", "resolved", "round_resolved"],
    ["", "active", "open", "question_open"],
    ["", "", "", "queue"],
  ] as const;
  for (const [phase, match, status, expected] of cases)
    expect(normalizePhase(phase, match, status ? { status } : null)).toBe(expected);
  expect(["waiting", " matched ", "left", undefined].map(isZevoActiveQueueStatus)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(["[1]", "5", "no JSON", ""].map(parseRecord)).toEqual([[1], {}, {}, {}]);
});

test("the store's shelves stand in order, with their goods by place and name", () => {
  const goods = [
    item("dharma_share", "fund"),
    item("dharma_gift", "gift"),
    item("ticket", "new"),
    item("b", "siddhi", { sortOrder: 1 }),
    item("a", "siddhi", { sortOrder: 1 }),
    item("z", "siddhi"),
  ];
  const shelves = getZevoStoreSections(goods).map(({ id, items }) => [id, ...items.map(({ code }) => code)]);
  expect(shelves).toEqual([
    ["siddhis", "z", "a", "b"],
    ["events", "ticket"],
    ["gifts", "dharma_gift"],
    ["dharmaFund", "dharma_share"],
  ]);
});

test("an item is paid from either purse, first from the game's own", () => {
  const both = item("a", "gift", { canUseBonus: true, priceBonus: 30, canUseReal: true, priceReal: 2 });
  expect(getZevoStoreSpendOptions(both, { bonus: 10, real: 5 })).toEqual([
    { currency: "bonus", amount: 30, affordable: false },
    { currency: "real", amount: 2, affordable: true },
  ]);
  expect(getZevoPreferredStoreCurrency(both)).toBe("bonus");
  expect(getZevoPreferredStoreCurrency(item("b", "gift", { canUseBonus: true }))).toBeNull();
});
