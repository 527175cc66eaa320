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

test.each([
  ["user", { ...noPath, diet: "" }],
  ["in_goodness", noPath],
  ["yogi", {}],
  ["devotee", {}],
])("as %s, people send what they are asked for, and nothing they have hidden", (role, emptied) => {
  expect(writeProfile(whole, role)).toEqual({
    ...whole,
    country: "Russia",
    karmicName: "Вера",
    ...emptied,
    role,
  });
});

test("whoever becomes a seeker hears what they would lose, and nothing of what they never told", () => {
  expect(findLost({ ...whole, mentor: " ", guna: "" }, "user")).toEqual([
    "spiritualName",
    "madh",
    "identity",
    "yogaStyle",
    "diet",
  ]);
  expect(findLost(whole, "yogi")).toEqual([]);
});

test("a role that asks for less takes back what was filled in for another", () => {
  expect(resetHiddenFields(whole, "yogi")).toEqual(whole);
  expect(resetHiddenFields(whole, "in_goodness")).toEqual({ ...whole, ...noPath, identity: "Yogi" });
  expect(resetHiddenFields(whole, "user").diet).toBe("Prasad");
});

test.each([
  ["1991-04-12", "1991-04-12"],
  ["1991-04-12T23:30:00Z", "1991-04-12"], // no shift into the next day east of Greenwich
  ["1991-13-45", ""],
  ["", ""],
  [null, ""],
])("a day stored as %s is shown as %s", (stored, day) => {
  expect(readDay(stored)).toBe(day);
});

test("nobody is given an answer that they haven't chosen", () => {
  expect(readProfile({ gender: "", dob: undefined, city: "Pune" })).toMatchObject({
    city: "Pune",
    dob: "",
    gender: "",
    identity: "",
    diet: "",
  });
});
