/*
 * Checks how a failure is read: which words of an error body reach the user, and whether a
 * failure's kind survives wrapping. The wrapped cases matter because services such as
 * `accountService` replace failures with a `UserError`.
 */
import { getTranslation } from "core/language/useTranslation";
import { ApiFailure, Declined, failureText, isDeclined, isGone, UserError } from "./failure";
import type { Json } from "./records";

// `error` is preferred to `message`, may be a text or an object with a message, and is trimmed. An
// HTML page or an empty body has no words for the user, so the fallback "?" is returned.
test.each<[unknown, string]>([
  [{ error: " Too large ", message: "413" }, "Too large"],
  [{ error: { message: "Too large" } }, "Too large"],
  [{ message: "Too large" }, "Too large"],
  ["Too large", "Too large"],
  ["<html>Bad Gateway</html>", "?"],
  [{}, "?"],
])("the error body %j is read as %s", (body, words) => {
  const request = { method: "POST", path: "/messages/media" };
  const refusal = new ApiFailure({ status: 413, body: body as Json, request });
  expect(failureText(refusal, getTranslation().t, "?")).toBe(words);
});

test("a 404 is still recognised after it was wrapped in a UserError", () => {
  const refusal = new ApiFailure({ status: 404, request: { method: "GET", path: "/support/tickets/1" } });
  expect(isGone(new UserError("There is no such ticket", { cause: refusal }))).toBe(true);
  // Without a cause there is no status to find; the wording of the message doesn't count.
  expect(isGone(new UserError("There is no such ticket"))).toBe(false);
});

test("a cancelled action is still recognised after it was wrapped in a UserError", () => {
  expect(isDeclined(new UserError("The photo could not be sent", { cause: new Declined() }))).toBe(true);
  // Having a cause isn't enough: it has to be a `Declined`.
  expect(isDeclined(new UserError("The photo could not be sent", { cause: new Error("Offline") }))).toBe(
    false,
  );
});
