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
  expect(findMissing({ ...values, ...changes }, role)).toBe(missing);
});

test("a save sends every field back, a role only for staff, and a position only when it was picked", () => {
  const stored = {
    ...vera,
    intentions: "family, seva",
    maritalStatus: "Замужем",
    latitude: 55.7,
    role: "yogi",
  };
  const body = writeEditorValues(readEditorValues(stored), "yogi");
  expect(body).toMatchObject({ intentions: "family,seva", maritalStatus: "Замужем", dob: "" });
  expect(body).not.toHaveProperty("latitude");
  expect(body).not.toHaveProperty("role");
  expect(writeEditorValues(values, "admin")).toMatchObject({ role: "admin", godModeEnabled: true });
});
