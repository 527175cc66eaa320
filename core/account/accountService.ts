/*
 * Sends the account requests and turns each failure into a `UserError` whose message can be shown
 * as it is. The response's content is dropped: callers learn only that the request succeeded.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure, UserError } from "core/api/failure";
import { text } from "core/api/records";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { submit } from "core/submit/submit";

/** Requests that change or delete the account. Errors carry a message for the user. */
export const accountService = {
  requestDeletion: () =>
    explain(submit("/account/deletion-request", {}, "no retry"), "app.account.deletionRequestFailed"),
  // Deleting the account may itself end the session; without `endsSession`, a successful deletion
  // could then reject as declined.
  deleteAccountNow: () =>
    explain(apiClient.delete("/account", { endsSession: true }), "settings.deleteAccountError"),
  updateNickname: (nickname: string) =>
    explain(apiClient.patch("/profile/nickname", { nickname }), "app.account.nicknameFailed"),
};

async function explain(request: Promise<unknown>, otherwise: TextKey): Promise<void> {
  try {
    await request;
  } catch (failure) {
    // Failures of other kinds have no body, so they get our own text without a code.
    const body = failure instanceof ApiFailure ? failure.body : {};
    const words = text(body.error).trim() || getTranslation().t(otherwise);
    const code = typeof body.code === "string" && body.code ? ` (${body.code})` : "";
    // The cause keeps the original failure, so `isDeclined` and `isGone` still recognise it.
    throw new UserError(words + code, { cause: failure });
  }
}
