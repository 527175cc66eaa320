import { ApiFailure, failureText } from "core/api/failure";
import { number, text } from "core/api/records";
import type { Translate } from "core/language/useTranslation";

/** Texts for the server's error codes, and for the messages of versions without codes. */
const reasons = {
  profile_update_failed: "registration.profileUpdateFailed",
  profile_conflict: "registration.profileConflict",
  nickname_invalid: "registration.nicknameInvalid",
  nickname_cooldown_active: "registration.nicknameCooldown",
  "Could not update profile": "registration.profileUpdateFailed",
  "Karmic name is required": "registration.karmicNameRequired",
  "Profile data conflicts with existing account": "registration.profileConflict",
  "User not found": "registration.userNotFound",
  Unauthorized: "registration.unauthorized",
} as const;

export const daysBetweenRoles = 30;

export const isNameRequired = (error: unknown): boolean => readCode(error) === "profile_name_required";

/** Returns the reason why a profile couldn't be saved, as a text for the user. */
export function getProfileSaveErrorText(
  error: unknown,
  t: Translate,
  role: string,
  fallback = t("registration.profileUpdateFailed"),
): string {
  if (!(error instanceof ApiFailure)) return failureText(error, t, fallback);
  if (isNameRequired(error)) return t(nameRequiredKey(role));
  const code = readCode(error);
  if (code === "role_cooldown_active") {
    return t("profile.roleCooldown", { days: number(error.body.daysLeft) || daysBetweenRoles });
  }
  const words = error.words;
  const key = reasons[code as keyof typeof reasons] ?? reasons[words as keyof typeof reasons];
  return key ? t(key) : words || failureText(error, t, fallback);
}

/** Only users with a role have a karmic name. */
export const nameRequiredKey = (role: string) =>
  role === "user" ? "registration.nameRequired" : "registration.karmicNameRequired";

function readCode(error: unknown): string {
  const body = error instanceof ApiFailure ? error.body : {};
  return text(body.code || body.errorCode)
    .trim()
    .toLowerCase();
}
