import { storePicture } from "core/files/pictures";
import { leaveOutArrived } from "./typedWords";

const [delhi, agra, puri] = ["Delhi", "Agra", "Puri"].map((name) => ({ key: name, name }));
const added = { key: "new 1", name: "Agra " };

test.each([
  ["a stop that had arrived isn't added twice", [delhi, agra], {}, [delhi, added]],
  ["one that had not is still to be sent", [delhi], { route: [delhi, added] }, [delhi]],
  ["nor is it lost where others came first", [delhi, puri], { route: [delhi, added] }, [delhi, puri]],
])("after a save without an answer, %s", (_, stored, own, route) => {
  const sent = { route: [delhi, added] };
  const typed = { before: { route: [delhi] }, own: sent };
  const last = { own: sent, fields: sent, changes: sent };
  const now = { route: stored };
  expect(leaveOutArrived<object, object>(typed, now, now, last)).toMatchObject({
    rest: { own },
    now: { route },
  });
});

test("a photo that had arrived is the one that stands there now, whatever its price was typed like", async () => {
  const photo = { uri: "file:///lotus.jpg", name: "lotus.jpg", type: "image/jpeg", size: 9 };
  const ad = { photos: [photo], price: "1 500" };
  const stored = { photos: [await storePicture(photo, async () => "/uploads/7.jpg")], price: "1500" };
  const last = { own: ad, fields: ad, changes: ad };
  const { rest, now } = leaveOutArrived<object, object>({ before: {}, own: ad }, stored, stored, last);
  expect(rest.own).toEqual({});
  expect(now).toEqual(ad);
});
