/*
 * Checks the three-way merge of `joinChanges`. Each case gives a value from before, one's own and
 * the current one, and expects the joined value together with what it overwrites. The merge goes
 * down from fields to lists and their records, which are matched by key. Two further tests cover
 * keys made from names and counts that both sides changed.
 */
import { joinChanges } from "./joinChanges";
import { keyByName } from "./sameRecords";

const stop = (name: string) => ({ key: name, name, text: "" });
const [delhi, agra, puri] = [stop("Delhi"), stop("Agra"), stop("Puri")];
/**
 * Hours have nothing to match them by, so a list of them is merged as one value, and a conflict
 * replaces the whole list.
 */
const nine = { startTime: "09:00", endTime: "12:00" };

// `replaced` is left out where nothing of others is overwritten; an undefined in it stands for a
// stop that they took out. Where oneself moved the stops, only Delhi counts as unmoved, so the
// order begins as Delhi, Puri. Agra has no neighbour before it in the own list and goes to the
// front.
test.each<
  [story: string, before: unknown, own: unknown, now: unknown, joined: unknown, replaced?: unknown[]]
>([
  ["a field that only others changed", "old", "old", "theirs", "theirs"],
  ["a field that only oneself changed", "old", "mine", "old", "mine"],
  ["the same change of both", "old", "new", "new", "new"],
  ["a number that is only written otherwise", "7", "07", "7", "07"],
  ["a circle added by each", [], [{ id: 5 }], [{ id: 7 }], [{ id: 5 }, { id: 7 }]],
  [
    "one's own change, as the server keeps it",
    [delhi],
    [delhi, { ...agra, key: "new 1" }],
    [delhi, agra],
    [delhi, agra],
  ],
  ["two changes of one field", "old", "mine", "theirs", "mine", ["theirs"]],
  ["a stop added by each", [delhi], [delhi, agra], [delhi, puri], [delhi, agra, puri]],
  [
    "one stop changed, the other one taken out",
    [delhi, agra],
    [{ ...delhi, text: "!" }, agra],
    [delhi],
    [{ ...delhi, text: "!" }],
  ],
  [
    "two fields of one stop",
    [delhi],
    [{ ...delhi, text: "mine" }],
    [{ ...delhi, name: "New Delhi" }],
    [{ ...delhi, name: "New Delhi", text: "mine" }],
  ],
  [
    "stops moved by oneself, one added by others",
    [delhi, agra],
    [agra, delhi],
    [delhi, puri, agra],
    [agra, delhi, puri],
  ],
  [
    "stops moved by others, one added by oneself",
    [delhi, agra],
    [delhi, puri, agra],
    [agra, delhi],
    [agra, delhi, puri],
  ],
  [
    "a stop taken out that others have changed",
    [delhi],
    [],
    [{ ...delhi, text: "theirs" }],
    [],
    [{ ...delhi, text: "theirs" }],
  ],
  [
    "a changed stop that others took out",
    [delhi],
    [{ ...delhi, text: "mine" }],
    [],
    [{ ...delhi, text: "mine" }],
    [undefined],
  ],
  ["topics, which are their own keys", ["a", "b"], ["b", "c"], ["a", "b", "d"], ["b", "c", "d"]],
  [
    "hours, which have no keys",
    [nine],
    [{ ...nine, startTime: "10:00" }],
    [{ ...nine, endTime: "13:00" }],
    [{ ...nine, startTime: "10:00" }],
    [[{ ...nine, endTime: "13:00" }]],
  ],
  [
    "another choice than others have made",
    { id: 1 },
    { id: 2, name: "B" },
    { id: 3, name: "C" },
    { id: 2, name: "B" },
    [{ id: 3, name: "C" }],
  ],
])("%s", (_, before, own, now, joined, replaced = []) => {
  const result = joinChanges({ value: before }, { value: own }, { value: now });
  expect(result).toEqual({ values: { value: joined }, replaced });
});

test("records without lasting numbers are known by their names", () => {
  const stops = ["Delhi", "Agra", "Delhi"].map((name) => ({ name }));
  const keys = keyByName(stops, ({ name }) => name).map(({ key }) => key);
  expect(keys).toEqual(["Delhi", "Agra", "Delhi 2"]);
});

test("what both added to a count, or took from it, is added up", () => {
  const join = (before: unknown, own: unknown, now: unknown) =>
    joinChanges({ stock: before }, { stock: own }, { stock: now }, ["stock"]);
  // 8 + 15 - 10 = 13, given as a string because the own value is one.
  expect(join("10", "15", "8")).toEqual({ values: { stock: "13" }, replaced: [] });
  // 5 + 2 - 10 = -3, but a count doesn't go below 0.
  expect(join(10, 2, 5)).toEqual({ values: { stock: 0 }, replaced: [] });
  // An empty text gives no number to start from, so this is an ordinary conflict: 15 stands and 8
  // is reported.
  expect(join("", "15", "8")).toEqual({ values: { stock: "15" }, replaced: ["8"] });
});
