/*
 * Checks which text a failed sign-in shows: none after a cancellation, otherwise the server's or
 * VK's own words before the app's. Expected texts come from the real translations, so rewording
 * them doesn't break the tests.
 */
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { VKRefusal } from "../social/vk";
import { getGoogleFailureText, getVKFailureText } from "./failureTexts";

const { t } = getTranslation("ru");
const refused = new ApiFailure({
  status: 403,
  body: { error: "Закрыто" } as unknown as Json,
  request: { method: "POST", path: "/" },
});

// A bare "cancelled" counts as the user's choice only if it is the whole message, so the sentence
// about the server must still show an error.
test.each([
  ["GOOGLE_SIGNIN_CANCELLED", undefined],
  ["Error: sign_in_cancelled by user", undefined],
  [" cancelled ", undefined],
  ["The server cancelled the request", t("auth.loginScreen.errors.googleFailed")],
  ["DEVELOPER_ERROR", t("auth.loginScreen.errors.googleConfiguration")],
  ["A non-recoverable sign in failure occurred. code: 10", t("auth.loginScreen.errors.googleConfiguration")],
])("shows Google's %j as %j", (message, text) => {
  expect(getGoogleFailureText(new Error(message), t)).toBe(text);
});

test("prefers messages from the server and from VK to our own", () => {
  expect(getGoogleFailureText(refused, t)).toBe("Закрыто");
  expect(getVKFailureText(refused, t)).toBe("Закрыто");
  expect(getVKFailureText(new VKRefusal("denied", " Вы отказались "), t)).toBe("Вы отказались");
  // Empty words from VK must not produce an empty message.
  expect(getVKFailureText(new VKRefusal("denied", ""), t)).toBe(t("auth.loginScreen.errors.vkFailed"));
});
