import type { User } from "core/session/user";
import type { Profile } from "../core/accounts";
import type { Clock } from "../core/clock";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { townOf } from "../outside/placeNames";

/** The roles that users can choose themselves. Team roles are assigned by the team. */
export const roles = ["user", "in_goodness", "yogi", "devotee"] as const;

const lines = [
  ...(["karmicName", "spiritualName", "gender", "country", "city", "timezone", "birthTime"] as const),
  ...(["madh", "mentor", "identity", "yogaStyle", "guna", "diet", "yatra", "maritalStatus"] as const),
  ...(["intentions", "industry", "birthPlaceLink"] as const),
  ...(["childrenIntent", "elementalPrimary", "elementalSecondary"] as const),
];
/** Received as lists, stored as comma-separated text. */
const choices = ["loveLanguages", "meetingPreferences"] as const;
const paragraphs = ["bio", "interests", "lookingFor", "skills", "lookingForBusiness"] as const;
/**
 * Fields that other users judge a person by: identity and free text. Changing one triggers a new review of the union
 * profile.
 */
const reviewedFields = [
  ...(["karmicName", "spiritualName", "gender", "dob", "city", "madh", "industry", "loveLanguages"] as const),
  ...paragraphs,
];
const flags = ["datingEnabled", "godModeEnabled"] as const;

const hour = 3_600_000;
const day = 24 * hour;
const timeBetweenRoles = 30 * day;

/** Saves only the fields that were sent. The profile counts as complete once it has a name. */
export function saveProfile(
  { accounts, clock, events }: Core,
  id: number,
  input: Input,
  { isSignUp }: { isSignUp: boolean },
): User {
  const user = accounts.get(id);
  const fields = readFields(input, clock.now());
  const hasMoved = fields.city !== undefined && townOf(fields.city) !== townOf(user.city);
  const changes = {
    ...(hasMoved && { country: "", latitude: undefined, longitude: undefined }), // they belong to the previous city
    ...fields,
    ...changeRole(user, input, isSignUp, clock),
  };
  const { isProfileComplete, karmicName } = { ...user, ...changes };
  const saved = accounts.update(id, { ...changes, isProfileComplete: isProfileComplete || !!karmicName });
  if (reviewedFields.some((name) => (saved[name] ?? "") !== (user[name] ?? "")))
    events.emit("profileChanged", id);
  return saved;
}

function readFields(input: Input, now: number): Partial<Profile> {
  const read = <Name extends string, Value>(names: readonly Name[], readField: (name: Name) => Value) =>
    Object.fromEntries(names.filter((name) => input.has(name)).map((name) => [name, readField(name)]));
  const fields: Partial<Profile> = {
    ...read(lines, (name) => input.text(name, 300).trim()),
    ...read(paragraphs, (name) => input.text(name, 2000).trim()),
    ...read(choices, (name) => input.texts(name).join(",")),
    ...read(flags, (name) => input.flag(name)),
    ...read(["dob"], () => readBirthday(input, now)),
    ...readPosition(input),
  };
  if (fields.karmicName === "")
    throw new Refusal(400, "Please enter your name", { code: "profile_name_required" });
  return fields;
}

/** Accepts a date or a timestamp, of which only the date counts. East of the server it may already be tomorrow. */
function readBirthday(input: Input, now: number): string {
  const sent = input.text("dob").trim();
  const day = sent.slice(0, 10);
  // `Date` would turn 31 February into a day in March.
  const isReal = /^\d{4}-\d\d-\d\d(T.+)?$/.test(sent) && new Date(day).toJSON()?.startsWith(day);
  if (sent && !(isReal && day >= "1900" && Date.parse(day) <= now + 14 * hour))
    throw new Refusal(400, "Please enter a real date of birth");
  return day;
}

function readPosition(input: Input): Partial<Profile> {
  if (!input.has("latitude") || !input.has("longitude")) return {};
  return { latitude: readDegrees(input, "latitude", 90), longitude: readDegrees(input, "longitude", 180) };
}

function readDegrees(input: Input, name: string, max: number): number {
  const degrees = input.requiredNumber(name);
  if (Math.abs(degrees) > max) throw new Refusal(400, "This is no place on Earth");
  return degrees;
}

function changeRole(user: User, input: Input, isSignUp: boolean, clock: Clock): Partial<Profile> {
  const isStaff = !roles.some((role) => role === user.role);
  if (isStaff || !input.has("role")) return {};
  const role = input.choice("role", roles);
  if (isSignUp || role === user.role) return { role };

  const wait = Date.parse(user.roleChangeCooldownUntil ?? "") - clock.now();
  if (wait > 0) {
    const daysLeft = Math.ceil(wait / day);
    throw new Refusal(409, "You can change your role once in 30 days. Days left: {daysLeft}", {
      code: "role_cooldown_active",
      values: { daysLeft },
      fields: { daysLeft },
    });
  }
  return { role, roleChangeCooldownUntil: clock.stamp(clock.now() + timeBetweenRoles) };
}
