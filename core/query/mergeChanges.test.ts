/*
 * Checks that `mergeChanges` keeps the changes of two users who began with the same value. The
 * cases run from single fields to lists, where stops can be added, moved, edited or removed by
 * either side. `values` must hold the merged result, and `replaced` just those values of the other
 * user that lost a conflict.
 */
import { mergeChanges } from "./mergeChanges";
import { keyByName } from "./sameRecords";

const stop = (name: string) => ({ key: name, name, text: "" });
const [delhi, agra, puri] = [stop("Delhi"), stop("Agra"), stop("Puri")];
const nine = { startTime: "09:00", endTime: "12:00" };

// Where each user adds a stop, Agra follows Delhi in the own list, so it is inserted right after
// Delhi and before Puri. The temporary key "new 1" doesn't count as a difference from the stored
// list, so the server's list with its final key is taken. Selected records with the ids 2 and 3
// are different ones and are never mixed field by field.
test.each<
  [story: string, before: unknown, own: unknown, now: unknown, joined: unknown, replaced?: unknown[]]
>([
  ["a field changed only by another user", "old", "old", "theirs", "theirs"],
  ["a field changed only by this user", "old", "mine", "old", "mine"],
  ["the same change by both users", "old", "new", "new", "new"],
  ["a number in another format", "7", "07", "7", "07"],
  ["a circle added by each user", [], [{ id: 5 }], [{ id: 7 }], [{ id: 5 }, { id: 7 }]],
  [
    "this user's change, as the server stores it",
    [delhi],
    [delhi, { ...agra, key: "new 1" }],
    [delhi, agra],
    [delhi, agra],
  ],
  ["a conflict in one field", "old", "mine", "theirs", "mine", ["theirs"]],
  ["a stop added by each user", [delhi], [delhi, agra], [delhi, puri], [delhi, agra, puri]],
  [
    "one stop changed, the other one removed",
    [delhi, agra],
    [{ ...delhi, text: "!" }, agra],
    [delhi],
    [{ ...delhi, text: "!" }],
  ],
  [
    "different fields of one stop",
    [delhi],
    [{ ...delhi, text: "mine" }],
    [{ ...delhi, name: "New Delhi" }],
    [{ ...delhi, name: "New Delhi", text: "mine" }],
  ],
  [
    "stops moved by this user, one added by the other",
    [delhi, agra],
    [agra, delhi],
    [delhi, puri, agra],
    [agra, delhi, puri],
  ],
  [
    "stops moved by the other user, one added by this one",
    [delhi, agra],
    [delhi, puri, agra],
    [agra, delhi],
    [agra, delhi, puri],
  ],
  [
    "a removed stop that the other user changed",
    [delhi],
    [],
    [{ ...delhi, text: "theirs" }],
    [],
    [{ ...delhi, text: "theirs" }],
  ],
  [
    "a changed stop that the other user removed",
    [delhi],
    [{ ...delhi, text: "mine" }],
    [],
    [{ ...delhi, text: "mine" }],
    [undefined],
  ],
  ["a list of strings", ["a", "b"], ["b", "c"], ["a", "b", "d"], ["b", "c", "d"]],
  [
    "a list of records without keys",
    [nine],
    [{ ...nine, startTime: "10:00" }],
    [{ ...nine, endTime: "13:00" }],
    [{ ...nine, startTime: "10:00" }],
    [[{ ...nine, endTime: "13:00" }]],
  ],
  [
    "a conflict in a selected record",
    { id: 1 },
    { id: 2, name: "B" },
    { id: 3, name: "C" },
    { id: 2, name: "B" },
    [{ id: 3, name: "C" }],
  ],
])("%s", (_, before, own, now, joined, replaced = []) => {
  // Without `counts`, a number changed by both users would be a conflict here too.
  const result = mergeChanges({ value: before }, { value: own }, { value: now });
  expect(result).toEqual({ values: { value: joined }, replaced });
});

test("records without stable ids get keys from their names", () => {
  const stops = ["Delhi", "Agra", "Delhi"].map((name) => ({ name }));
  const keys = keyByName(stops, ({ name }) => name).map(({ key }) => key);
  // Lists are merged through a map by key, where a second "Delhi" would overwrite the first one.
  expect(keys).toEqual(["Delhi", "Agra", "Delhi 2"]);
});

// The sum is reached only if both users changed the count differently. If the current value is
// still the old one, the own value is returned before that.
test("changes of a count by both users are added up", () => {
  const join = (before: unknown, own: unknown, now: unknown) =>
    mergeChanges({ stock: before }, { stock: own }, { stock: now }, ["stock"]);
  // One user added 5 and the other took 2 from the 10.
  expect(join("10", "15", "8")).toEqual({ values: { stock: "13" }, replaced: [] });
  // Taking 8 more from the remaining 5 stops at 0, and the result stays a number.
  expect(join(10, 2, 5)).toEqual({ values: { stock: 0 }, replaced: [] });
  // Without an old count neither change can be worked out, so the own value wins.
  expect(join("", "15", "8")).toEqual({ values: { stock: "15" }, replaced: ["8"] });
});
