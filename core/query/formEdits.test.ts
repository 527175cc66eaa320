/*
 * Checks how form edits are rebased onto a newly read record when the response to the last save
 * was lost. The `rebase` helper passes the sent fields as a save in doubt. `findStoredChanges`
 * first moves the base of the edits up to what the server did store, then `mergeChanges` joins
 * them with the current record. `own.own` holds the edited fields after that, and `replaced` the
 * values of others that they overwrite. The last test calls `removeEdits` alone.
 */
import { storePicture } from "core/files/pictures";
import { type Edits, rebase as merge, removeEdits } from "./formEdits";

/** Merges the edits after a save whose response was lost. */
const rebase = <Values extends object>(
  typed: Edits<Values>,
  record: Values,
  sent: Partial<Values>,
  write = (values: Values): object => values,
) => merge(typed, record, { write, last: { own: sent, isInDoubt: true } });

const [delhi, agra, puri] = ["Delhi", "Agra", "Puri"].map((name) => ({ key: name, name }));
/**
 * Has the same name as `agra` but a temporary key, so only its contents can show that the server
 * has stored it.
 */
const added = { key: "new 1", name: "Agra" };

// In the case with Puri, the stored list is as long as the sent one but differs, so the stops are
// matched one by one: Delhi by its key, and the new Agra not at all. It stays an addition and is
// placed after Delhi, its neighbour in the own list, which puts it before Puri.
test.each([
  ["a stop that was stored isn't added twice", [delhi, agra], [delhi, added], [delhi, agra]],
  [
    "a stored stop that was edited since isn't added twice",
    [delhi, agra],
    [delhi, { ...added, name: "Agra fort" }],
    [delhi, { key: "Agra", name: "Agra fort" }],
  ],
  ["a stored stop that was removed since doesn't return", [delhi, agra], [delhi], [delhi]],
  ["a stop that wasn't stored is sent again", [delhi], [delhi, added], [delhi, added]],
  [
    "a stop that wasn't stored is merged with that of another user",
    [delhi, puri],
    [delhi, added],
    [delhi, added, puri],
  ],
  ["a stop removed by another user stays removed", [agra], [delhi, added], [agra]],
])("after a save with a lost response, %s", (_, stored, own, route) => {
  // Each save started from Delhi alone and sent Delhi and Agra. `own` may differ from that, as the
  // user can go on editing after sending.
  const typed = { before: { route: [delhi] }, own: { route: own } };
  const joined = rebase<object>(typed, { route: stored }, { route: [delhi, added] });
  expect(joined.replaced).toEqual([]);
  expect(joined.own.own).toEqual({ route });
});

test("a new stop with the old name of a renamed one isn't mistaken for that", () => {
  const sent = { route: [{ key: "Agra", name: "Puri" }, added] };
  const typed = { before: { route: [agra] }, own: { route: [added] } }; // Puri was removed afterwards
  // The request matches the stored list as a whole, so stops are paired by position: the sent key
  // "Agra" belongs to Puri now, and "new 1" becomes "Agra". Matching by key would pair the renamed
  // stop with the wrong record.
  const joined = rebase<object>(typed, { route: [puri, agra] }, sent);
  expect(joined.replaced).toEqual([]);
  expect(joined.own.own).toEqual({ route: [agra] });
});

test("of two equal new stops, the one that wasn't stored is sent again", () => {
  const route = [added, { ...added, key: "new 2" }];
  const joined = rebase<object>({ before: { route: [] }, own: { route } }, { route: [agra] }, { route });
  // The first stop takes the stored record, which can't be matched again, so the second one keeps
  // its key "new 2".
  expect(joined.own.own).toEqual({ route: [agra, route[1]] });
});

test("a new name that wasn't stored conflicts with that of another user", () => {
  const route = [{ ...delhi, name: "New Delhi" }];
  const theirs = [{ ...delhi, name: "Old Delhi" }];
  const joined = rebase<object>({ before: { route: [delhi] }, own: { route } }, { route: theirs }, { route });
  // The stop is found by its key, but its name isn't the one sent. The base therefore stays
  // "Delhi", and the conflict is reported for the name, not for the whole stop.
  expect(joined.replaced).toEqual(["Old Delhi"]);
});

test("fields that were stored partially aren't taken for another user's changes", () => {
  const typed = { before: { text: "", city: "" }, own: { text: "First words and more", city: "Agra" } };
  const sent = { text: "First words", city: "Puri" };
  // The base of `text` becomes "First words", so the longer text is an ordinary edit. "Puri"
  // wasn't stored, so the base of `city` stays empty, which is also its current value.
  const joined = rebase(typed, { text: "First words", city: "" }, sent);
  expect(joined).toMatchObject({ replaced: [], own: { own: typed.own } });
});

test("an uploaded photo is matched with the stored one, whatever the format of the other fields", async () => {
  const photo = { uri: "file:///lotus.jpg", name: "lotus.jpg", type: "image/jpeg", size: 9 };
  const ad = { photos: [photo], price: "1 500" };
  const stored = { photos: [await storePicture(photo, async () => "/uploads/7.jpg")], price: "1500" };
  // Each sent field is tried alone in the stored record, so the blank in "1 500" can't keep the
  // photo from being matched.
  const joined = rebase<object>({ before: { photos: [], price: "" }, own: ad }, stored, ad);
  expect(joined.replaced).toEqual([]);
  expect(joined.own.own).toMatchObject({ photos: ["/uploads/7.jpg"] });
});

test("values that were changed for the request aren't taken for another user's changes", () => {
  const price = (key: string, price: string) => ({ key, name: "Talk", price });
  const old = price("5", "200");
  const sent = { place: 50.2, tariffs: [old, price("new 1", "1000")] };
  const typed = { before: { place: 10, tariffs: [old] }, own: { ...sent, place: 70.1 } };
  const stored = { place: 50, tariffs: [price("5", "0"), price("7", "0")] };
  // Requests are compared instead of values: 50.2 is sent as 50, which is stored, so 50 becomes
  // the base and 70.1 remains an edit. Both prices are sent as 0, so the typed 200 and 1000
  // survive, and the new tariff only takes the key "7".
  const joined = rebase(typed, stored, sent, ({ place, tariffs }) => ({
    place: Math.round(place),
    tariffs: tariffs.map(({ name }) => ({ name, price: 0 })), // the service is free
  }));
  expect(joined.replaced).toEqual([]);
  expect(joined.own.own).toEqual({ place: 70.1, tariffs: [old, price("7", "1000")] });
});

test("a field that was emptied stays edited until it is saved", () => {
  const typed = { before: { city: "Agra", latitude: 27 }, own: { city: "Puri", latitude: undefined } };
  // `toStrictEqual` is needed here, as `toEqual` would also accept a result without the undefined
  // `latitude`.
  expect(removeEdits<object>(typed, {})).toStrictEqual(typed);
  expect(removeEdits<object>(typed, typed.own)).toStrictEqual({ before: {}, own: {} });
});
