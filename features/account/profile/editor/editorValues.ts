import { text } from "core/api/records";
import type { User } from "core/session/user";
import { type ProfileValues, readProfile, trimTexts } from "../profileValues";

export const INTENTIONS = ["family", "business", "friendship", "seva"] as const;

const ownTexts = {
  bio: "",
  interests: "",
  lookingFor: "",
  skills: "",
  industry: "",
  lookingForBusiness: "",
  maritalStatus: "",
  birthTime: "",
  yatra: "",
  timezone: "",
};

/** The whole profile, with what the editor doesn't show: every save sends all of it. */
export interface EditorValues extends ProfileValues, Record<keyof typeof ownTexts, string> {
  intentions: string[];
  datingEnabled: boolean;
  /** Only those of a city that was just picked. */
  latitude?: number;
  longitude?: number;
}

export function readEditorValues(user: User): EditorValues {
  const fields = Object.keys(ownTexts).map((field) => [field, text(user[field as keyof typeof ownTexts])]);
  return {
    ...readProfile(user),
    ...(Object.fromEntries(fields) as typeof ownTexts),
    intentions: text(user.intentions)
      .split(",")
      .map((intention) => intention.trim())
      .filter(Boolean),
    datingEnabled: user.datingEnabled === true,
  };
}

/** Other people's role changes only where they choose it anew. */
export function writeEditorValues(values: EditorValues, role?: string) {
  const isStaff = role === "admin" || role === "superadmin";
  return {
    ...trimTexts(values),
    intentions: values.intentions.join(","),
    ...(isStaff && { role, godModeEnabled: true }),
  };
}

/** What has to be filled in before the profile can be saved; the first thing that is missing. */
export function findMissing(values: EditorValues, role: string) {
  const { city, karmicName, datingEnabled, bio, interests, yatra, timezone, madh, yogaStyle, guna } = values;
  const isBlank = (value: string) => !value.trim();
  if (isBlank(city)) return "profile.chooseCity";
  if (isBlank(karmicName)) return "profile.karmicNameRequired";
  if (!datingEnabled || role === "user") return undefined;
  if (isBlank(bio)) return "profile.fillAboutMe";
  if (isBlank(interests)) return "profile.fillInterests";
  const isSilent = [yatra, timezone, madh, yogaStyle, guna].every(isBlank);
  return isSilent ? "profile.spiritualFieldRequired" : undefined;
}
