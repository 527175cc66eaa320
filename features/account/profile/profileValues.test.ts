/*
 * Checks how profile values depend on the role and how stored records are read. One filled profile
 * goes through writing, resetting and the list of losses. All three rest on the same choice of
 * hidden fields but treat them differently: writing empties them, resetting restores the initial
 * answers, and the list leaves out blank ones.
 */
import { findLost, readDay, readProfile, resetHiddenFields, writeProfile } from "./profileValues";

const whole = {
  country: " Russia ",
  city: "Moscow",
  karmicName: " Вера",
  spiritualName: "Враджа Лата",
  dob: "1991-04-12",
  madh: "ISKCON",
  mentor: "Шанти Прия",
  gender: "Female",
  identity: "In Goodness",
  yogaStyle: "Bhakti",
  guna: "Transcendental",
  diet: "Vegan",
};

const noPath = { spiritualName: "", madh: "", mentor: "", identity: "", yogaStyle: "", guna: "" };

// "in_goodness" keeps the diet, which "user" loses along with the spiritual fields.
test.each([
  ["user", { ...noPath, diet: "" }],
  ["in_goodness", noPath],
  ["yogi", {}],
  ["devotee", {}],
])("as %s, the profile has only the fields that the role shows", (role, emptied) => {
  expect(writeProfile(whole, role)).toEqual({
    ...whole,
    country: "Russia",
    karmicName: "Вера",
    ...emptied,
    role,
  });
});

test('lists what a change to "user" would clear, without fields that were empty', () => {
  expect(findLost({ ...whole, mentor: " ", guna: "" }, "user")).toEqual([
    "spiritualName",
    "madh",
    "identity",
    "yogaStyle",
    "diet",
  ]);
  expect(findLost(whole, "yogi")).toEqual([]);
});

test("a role with fewer fields resets those filled in for another", () => {
  expect(resetHiddenFields(whole, "yogi")).toEqual(whole);
  // The identity goes back to the preselected "Yogi", while writeProfile would send an empty text.
  expect(resetHiddenFields(whole, "in_goodness")).toEqual({ ...whole, ...noPath, identity: "Yogi" });
  expect(resetHiddenFields(whole, "user").diet).toBe("Prasad");
});

// "1991-13-45" has the right shape but is no date, so it yields an empty text.
test.each([
  ["1991-04-12", "1991-04-12"],
  ["1991-04-12T23:30:00Z", "1991-04-12"], // doesn't shift to the next day east of Greenwich
  ["1991-13-45", ""],
  ["", ""],
  [null, ""],
])("a day stored as %s is shown as %s", (stored, day) => {
  expect(readDay(stored)).toBe(day);
});

test("doesn't fill in answers that the user hasn't chosen", () => {
  expect(readProfile({ gender: "", dob: undefined, city: "Pune" })).toMatchObject({
    city: "Pune",
    dob: "",
    gender: "",
    identity: "",
    diet: "",
  });
});
