import { text } from "core/api/records";
import type { User } from "core/session/user";
import { trimTexts } from "core/words";

/**
 * What people tell about themselves when they join, and again when they choose another role. The usual answers are there
 * already; they are no part of a profile before its owner has seen them.
 */
export const emptyProfile = {
  country: "",
  city: "",
  karmicName: "",
  spiritualName: "",
  /** A calendar day, the same in every time zone: "1990-01-05". */
  dob: "",
  madh: "",
  mentor: "",
  gender: "Male",
  identity: "Yogi",
  yogaStyle: "",
  guna: "",
  diet: "Prasad",
};

export type ProfileValues = typeof emptyProfile;

const spiritualFields = ["spiritualName", "madh", "mentor", "identity", "yogaStyle", "guna"] as const;

/** "user" and "in_goodness" are asked for less. */
export const isSpiritual = (role: string): boolean => role === "yogi" || role === "devotee";
export const hasDiet = (role: string): boolean => role !== "user";

export function readProfile(record: Partial<User>): ProfileValues {
  const fields = Object.keys(emptyProfile).map((field) => [
    field,
    text(record[field as keyof ProfileValues]),
  ]);
  return { ...Object.fromEntries(fields), dob: readDay(record.dob) };
}

/** Some records hold a moment where the day is meant; its own first ten letters name that day without a shift. */
export function readDay(stored: unknown): string {
  const [day = ""] = /^\d{4}-\d\d-\d\d/.exec(text(stored)) ?? [];
  return Number.isNaN(Date.parse(day)) ? "" : day;
}

/** The profile as the server takes it. What the role isn't asked for is emptied there too. */
export function writeProfile(values: ProfileValues, role: string) {
  const hidden = getHiddenFields(role).map((field) => [field, ""]);
  return { ...trimTexts(values), ...Object.fromEntries(hidden), role };
}

/** Takes back what was filled in for a role that asked for more. */
export function resetHiddenFields(values: ProfileValues, role: string): ProfileValues {
  const hidden = getHiddenFields(role).map((field) => [field, emptyProfile[field]]);
  return { ...values, ...Object.fromEntries(hidden) };
}

/** What such a role would take from somebody who has filled it in. */
export const findLost = (values: ProfileValues, role: string) =>
  getHiddenFields(role).filter((field) => values[field].trim());

const getHiddenFields = (role: string) => [
  ...(isSpiritual(role) ? [] : spiritualFields),
  ...(hasDiet(role) ? [] : (["diet"] as const)),
];
