import { storePicture } from "core/files/pictures";
import { layOver } from "./typedWords";

const [delhi, agra, puri] = ["Delhi", "Agra", "Puri"].map((name) => ({ key: name, name }));
const added = { key: "new 1", name: "Agra" };

test.each([
  ["a stop that had arrived isn't added twice", [delhi, agra], [delhi, added], [delhi, agra]],
  [
    "nor is one to which words were added since",
    [delhi, agra],
    [delhi, { ...added, name: "Agra fort" }],
    [delhi, { key: "Agra", name: "Agra fort" }],
  ],
  ["nor does it return once it was taken out", [delhi, agra], [delhi], [delhi]],
  ["one that had not is still to be sent", [delhi], [delhi, added], [delhi, added]],
  ["nor is it lost where others came first", [delhi, puri], [delhi, added], [delhi, added, puri]],
  ["and what others took out stays away", [agra], [delhi, added], [agra]],
])("after a save without an answer, %s", (_, stored, own, route) => {
  const typed = { before: { route: [delhi] }, own: { route: own } };
  const joined = layOver<object>(
    typed,
    { route: stored },
    { last: { own: { route: [delhi, added] }, hasFailed: true } },
  );
  expect(joined.replaced).toEqual([]);
  expect(joined.own.own).toEqual({ route });
});

test("of a form that arrived in part, nothing is taken for the words of others", () => {
  const typed = { before: { text: "", city: "" }, own: { text: "First words and more", city: "Agra" } };
  const sent = { text: "First words", city: "Puri" };
  const joined = layOver(typed, { text: "First words", city: "" }, { last: { own: sent, hasFailed: true } });
  expect(joined).toMatchObject({ replaced: [], own: { own: typed.own } });
});

test("a photo that had arrived is the one that stands there now, whatever its price was typed like", async () => {
  const photo = { uri: "file:///lotus.jpg", name: "lotus.jpg", type: "image/jpeg", size: 9 };
  const ad = { photos: [photo], price: "1 500" };
  const stored = { photos: [await storePicture(photo, async () => "/uploads/7.jpg")], price: "1500" };
  const joined = layOver<object>({ before: { photos: [], price: "" }, own: ad }, stored, {
    last: { own: ad, hasFailed: true },
  });
  expect(joined.replaced).toEqual([]);
  expect(joined.own.own).toMatchObject({ photos: ["/uploads/7.jpg"] });
});
