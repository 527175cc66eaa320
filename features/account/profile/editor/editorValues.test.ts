import { findMissing, readEditorValues, writeEditorValues } from "./editorValues";

const vera = { ID: 1, city: "Moscow", karmicName: "Вера", datingEnabled: true };
const values = readEditorValues(vera);

test.each([
  ["yogi", { city: " ", karmicName: "" }, "profile.chooseCity"],
  ["user", { karmicName: " " }, "profile.karmicNameRequired"],
  ["user", {}, undefined],
  ["yogi", {}, "profile.fillAboutMe"],
  ["yogi", { datingEnabled: false }, undefined],
  ["yogi", { bio: "Я" }, "profile.fillInterests"],
  ["yogi", { bio: "Я", interests: "Киртан" }, "profile.spiritualFieldRequired"],
  ["yogi", { bio: "Я", interests: "Киртан", timezone: "Europe/Moscow" }, undefined],
])("as %s with %j the first thing missing is %s", (role, changes, missing) => {
  expect(findMissing({ ...values, ...changes }, role)?.text).toBe(missing);
});

test("chips and texts are written as profiles keep them", () => {
  const stored = readEditorValues({ ...vera, intentions: "family, seva", bio: " Рисую " });
  expect(writeEditorValues(stored)).toMatchObject({ intentions: "family,seva", bio: "Рисую" });
});
