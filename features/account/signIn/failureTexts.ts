/*
 * Turns errors of Google and VK sign-ins into texts for the user. Both functions leave server
 * messages to `failureText` and give it a fallback of their own.
 */
import { failureText } from "core/api/failure";
import type { Translate } from "core/language/useTranslation";
import { VKRefusal } from "../social/vk";

/** Returns why a sign-in with Google failed, or undefined if the user cancelled it. */
export function getGoogleFailureText(error: unknown, t: Translate): string | undefined {
  const message = error instanceof Error ? error.message.trim().toUpperCase() : "";
  // Runs on the trimmed, upper-case message, so " cancelled " matches too.
  if (/GOOGLE_SIGNIN_CANCELLED|SIGN_IN_CANCELLED|^CANCELLED$/.test(message)) return undefined;
  const isMisconfigured = /DEVELOPER_ERROR|CODE: 10|DEVELOPER CONSOLE IS NOT SET UP CORRECTLY/.test(message);
  const key = isMisconfigured ? "googleConfiguration" : "googleFailed";
  return failureText(error, t, t(`auth.loginScreen.errors.${key}`));
}

export function getVKFailureText(error: unknown, t: Translate): string {
  const ownWords = error instanceof VKRefusal && error.words;
  // False or an empty text both move on to the general text.
  return ownWords || failureText(error, t, t("auth.loginScreen.errors.vkFailed"));
}
