/*
 * Feeds small hand-made server records to the mappers and compares the results with literal
 * values, with no server or rendering involved. The cases concentrate on missing, blank, null and
 * out-of-range fields, because the mappers replace those with defaults instead of throwing. The
 * store cases first build items with the real mapper, so they test mapping and grouping or pricing
 * together.
 */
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
/**
 * The code doubles as the English name, so sorting by name can be read off the codes.
 */
const item = (code: string, type: string, more: object = {}) =>
  mapStoreItem(json({ code, type, nameEn: code, ...more }), "en");

test("accepts the server's names of modes and the app's, and falls back to a duel", () => {
  expect(["survival_in_samsara", "survival", "dharma_duel", "chess", undefined].map(toFrontendMode)).toEqual([
    "survival",
    "survival",
    "duel",
    "duel",
    "duel",
  ]);
  expect(getZevoModeConfig("chess").id).toBe("duel");
  // The server's key dharma_duel ends up under duel, and sabha, which is absent, counts as 0.
  expect(mapQueueDepth(json({ dharma_duel: 3, survival: 7 }))).toEqual({ duel: 3, sabha: 0, survival: 7 });
});

test("shows a quest in the user's language, or in another one if that is missing", () => {
  const read = (quest: object, language: "ru" | "en" | "hi") => mapQuest(json(quest), language).title;
  // A title of spaces counts as missing. English is tried before Hindi here, and the next case
  // shows Russian tried before Hindi.
  expect(read({ titleRu: "  ", titleEn: " Win ", titleHi: "जीतें" }, "ru")).toBe("Win");
  expect(read({ titleRu: "Победить", titleHi: "जीतें" }, "en")).toBe("Победить");
  expect(read({}, "hi")).toBe("");
});

test("empty fields in the response don't break the game", () => {
  // The field names come from the mapper's own output, so a field added there is tested with null
  // too.
  const fields = Object.keys(mapBootstrap({}, "en"));
  const empty = Object.fromEntries(fields.map((field) => [field, null]));
  expect(mapBootstrap(json(empty), "en")).toEqual(mapBootstrap({}, "en"));
});

test("a profile starts at level 1, with a new step every 100 points", () => {
  // 250 points are 50 into the current step of 100, hence 0.5. The unknown rank becomes the lowest
  // default instead of passing through.
  expect(mapProfile(json({ experience: 250, rank: "king" }))).toMatchObject({
    rank: "seeker",
    level: 1,
    nextRankProgress: 0.5,
  });
  expect(mapProfile(json({ experience: -20 })).nextRankProgress).toBe(0);
  expect(mapQuestProgress(json({ code: "gita5", target: 0 }))).toMatchObject({ title: "gita5", target: 1 });
});

test("derives the phase of a match if the server sends none", () => {
  // Each row holds the sent phase, the match status, the round status and the expected phase. A
  // known phase wins after trimming, while an unknown one such as "nap" is ignored.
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
  // Valid JSON that is a bare number gives an empty record, just like broken JSON.
  expect(["[1]", "5", "no JSON", ""].map(parseRecord)).toEqual([[1], {}, {}, {}]);
});

test("sorts the store's sections, and their items by position and name", () => {
  // "z" has no position and counts as 0, so it precedes "a" and "b", which tie at 1 and are
  // ordered by name.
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

test("an item can be paid in either currency, preferring the game's own", () => {
  const both = item("a", "gift", { canUseBonus: true, priceBonus: 30, canUseReal: true, priceReal: 2 });
  expect(getZevoStoreSpendOptions(both, { bonus: 10, real: 5 })).toEqual([
    { currency: "bonus", amount: 30, affordable: false },
    { currency: "real", amount: 2, affordable: true },
  ]);
  expect(getZevoPreferredStoreCurrency(both)).toBe("bonus");
  // Permission to pay with bonus isn't enough without a price.
  expect(getZevoPreferredStoreCurrency(item("b", "gift", { canUseBonus: true }))).toBeNull();
});
