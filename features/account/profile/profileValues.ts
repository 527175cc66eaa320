import { text } from "core/api/records";
import type { User } from "core/session/user";
import { trimTexts } from "core/words";

/**
 * Fields of the profile at a sign-up and at a change of role. The preselected answers count only once the user has seen
 * them.
 */
export const emptyProfile = {
  country: "",
  city: "",
  karmicName: "",
  spiritualName: "",
  /** A calendar day without a time zone: "1990-01-05". */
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

/** "user" and "in_goodness" have fewer fields. */
export const isSpiritual = (role: string): boolean => role === "yogi" || role === "devotee";
export const hasDiet = (role: string): boolean => role !== "user";

export function readProfile(record: Partial<User>): ProfileValues {
  const fields = Object.keys(emptyProfile).map((field) => [
    field,
    text(record[field as keyof ProfileValues]),
  ]);
  return { ...Object.fromEntries(fields), dob: readDay(record.dob) };
}

/**
 * Returns a date as "YYYY-MM-DD". For records that hold a timestamp, this takes the day as written, without a time zone
 * shift.
 */
export function readDay(stored: unknown): string {
  const [day = ""] = /^\d{4}-\d\d-\d\d/.exec(text(stored)) ?? [];
  return Number.isNaN(Date.parse(day)) ? "" : day;
}

/** Returns the profile to send. Fields that the role doesn't show are cleared on the server, too. */
export function writeProfile(values: ProfileValues, role: string) {
  const hidden = getHiddenFields(role).map((field) => [field, ""]);
  return { ...trimTexts(values), ...Object.fromEntries(hidden), role };
}

/** Resets the fields that the role doesn't show. */
export function resetHiddenFields(values: ProfileValues, role: string): ProfileValues {
  const hidden = getHiddenFields(role).map((field) => [field, emptyProfile[field]]);
  return { ...values, ...Object.fromEntries(hidden) };
}

/** Returns the filled fields that a change to this role would clear. */
export const findLost = (values: ProfileValues, role: string) =>
  getHiddenFields(role).filter((field) => values[field].trim());

const getHiddenFields = (role: string) => [
  ...(isSpiritual(role) ? [] : spiritualFields),
  ...(hasDiet(role) ? [] : (["diet"] as const)),
];
