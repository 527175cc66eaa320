/*
 * Checks the way from a user record to editor values and back, and the search for missing fields.
 * The base user has dating enabled but no bio, community or time zone, so small changes to her
 * values bring out one rule at a time. Expected texts are translation keys, as findMissing doesn't
 * translate.
 */
import { findMissing, readEditorValues, writeEditorValues } from "./editorValues";

const vera = { ID: 1, city: "Moscow", karmicName: "Вера", datingEnabled: true };
const values = readEditorValues(vera);

// The order of the checks shows in the first row: city and name are both blank, and the city is
// reported. The role "user" or disabled dating ends the checks after the name.
test.each([
  ["yogi", { city: " ", karmicName: "" }, "profile.chooseCity"],
  ["user", { karmicName: " " }, "profile.karmicNameRequired"],
  ["user", {}, undefined],
  ["yogi", {}, "profile.fillAboutMe"],
  ["yogi", { datingEnabled: false }, undefined],
  ["yogi", { bio: "Я" }, "profile.fillInterests"],
  ["yogi", { bio: "Я", interests: "Киртан" }, "profile.spiritualFieldRequired"],
  ["yogi", { bio: "Я", interests: "Киртан", timezone: "Europe/Moscow" }, undefined],
])("as %s with %j, the first error is %s", (role, changes, missing) => {
  expect(findMissing({ ...values, ...changes }, role)?.text).toBe(missing);
});

test("keeps community and time zone, also where the server doesn't return them", () => {
  const user = { ...vera, yatra: "Navadvipa" };
  const stored = readEditorValues(user);
  expect(writeEditorValues(stored, user)).toMatchObject({ yatra: "Navadvipa", timezone: undefined });
  // The blank community is trimmed to an empty text, which is sent because the user has a known
  // one to clear.
  const changed = { ...stored, yatra: " ", timezone: "Europe/Moscow" };
  expect(writeEditorValues(changed, user)).toMatchObject({ yatra: "", timezone: "Europe/Moscow" });
});

test("writes choices and texts in the format of profiles", () => {
  const user = {
    ...vera,
    intentions: "family, seva",
    bio: " Рисую ",
    mentor: "Гуру",
    latitude: 55,
    longitude: 37,
  };
  const stored = readEditorValues(user);
  const written = writeEditorValues(stored, user);
  expect(written).toMatchObject({
    intentions: "family,seva",
    bio: "Рисую",
    mentor: "Гуру",
    maritalStatus: "",
  });
  // The city is still Moscow, so 55 and 37 aren't sent although both are known.
  expect(written).not.toHaveProperty("latitude");
  const listed = { ...user, intentions: ["family", "seva"] as never }; // some servers send a list
  expect(writeEditorValues(readEditorValues(listed), listed)).toMatchObject({ intentions: "family,seva" });
  const chosen = { ...stored, city: "Pune", latitude: 18, longitude: 73 };
  expect(writeEditorValues(chosen, user)).toMatchObject({ city: "Pune", latitude: 18, longitude: 73 });
});
