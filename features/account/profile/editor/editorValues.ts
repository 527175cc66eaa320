import { normalizeCsvList, text } from "core/api/records";
import type { User } from "core/session/user";
import type { Fault } from "core/ui/FormField";
import { trimTexts } from "core/words";
import { type ProfileValues, readProfile } from "../profileValues";

/** Values of the profile editor. The rest of the profile is sent unchanged. */
export interface EditorValues
  extends Place,
    Pick<ProfileValues, "karmicName" | "spiritualName" | "madh" | "yogaStyle" | "guna"> {
  bio: string;
  interests: string;
  skills: string;
  industry: string;
  yatra: string;
  timezone: string;
  intentions: string[];
  datingEnabled: boolean;
}

/** A typed city has no country and no position: those of the previous one don't apply. */
export interface Place {
  city: string;
  country: string;
  latitude: number | null;
  longitude: number | null;
}

export function readEditorValues(user: User): EditorValues {
  const { country, city, karmicName, spiritualName, madh, yogaStyle, guna } = readProfile(user);
  return {
    city,
    country,
    latitude: user.latitude ?? null,
    longitude: user.longitude ?? null,
    karmicName,
    spiritualName,
    madh,
    yogaStyle,
    guna,
    bio: text(user.bio),
    interests: text(user.interests),
    skills: text(user.skills),
    industry: text(user.industry),
    yatra: text(user.yatra),
    timezone: text(user.timezone),
    intentions: normalizeCsvList(user.intentions),
    datingEnabled: user.datingEnabled === true,
  };
}

/**
 * Adds the position only if the city was picked here. Some servers don't return `yatra` and `timezone`: an empty text is
 * sent only to clear a known one, as it would delete the stored one.
 */
export function writeEditorValues({ latitude, longitude, ...values }: EditorValues, user: User) {
  const { lookingFor, lookingForBusiness, maritalStatus, birthTime } = user;
  const isNewPlace = values.city !== user.city && latitude !== null && longitude !== null;
  return {
    ...readProfile(user),
    lookingFor: text(lookingFor),
    lookingForBusiness: text(lookingForBusiness),
    maritalStatus: text(maritalStatus),
    birthTime: text(birthTime),
    ...trimTexts(values),
    yatra: values.yatra.trim() || (user.yatra ? "" : undefined),
    timezone: values.timezone.trim() || (user.timezone ? "" : undefined),
    intentions: values.intentions.join(","),
    ...(isNewPlace && { latitude, longitude }),
  };
}

/** Returns the first required field that is missing. */
export function findMissing(values: EditorValues, role: string): Fault<EditorValues> | undefined {
  const { city, karmicName, datingEnabled, bio, interests, yatra, timezone, madh, yogaStyle, guna } = values;
  const isBlank = (value: string) => !value.trim();
  if (isBlank(city)) return { field: "city", text: "profile.chooseCity" };
  if (isBlank(karmicName)) return noName;
  if (!datingEnabled || role === "user") return undefined;
  if (isBlank(bio)) return { field: "bio", text: "profile.fillAboutMe" };
  if (isBlank(interests)) return { field: "interests", text: "profile.fillInterests" };
  const isSilent = [yatra, timezone, madh, yogaStyle, guna].every(isBlank);
  return isSilent ? { field: "yatra", text: "profile.spiritualFieldRequired" } : undefined;
}

export const noName: Fault<EditorValues> = { field: "karmicName", text: "profile.karmicNameRequired" };
