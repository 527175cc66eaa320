import { failureText, findShortage, hasAdvice, isDeclined } from "core/api/failure";
import { number } from "core/api/records";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { dialog, openDialogs } from "./dialog";
import { showShortage } from "./showShortage";

/**
 * Shows an error dialog with the server's message, or else the fallback. If the request may have succeeded all the same,
 * it says where to check. If the QMX balance is too low, it explains how to get more. Identical errors at the same time are
 * shown once.
 */
export function showFailure(error: unknown, fallback?: TextKey, title: TextKey = "common.error"): void {
  if (isDeclined(error)) return;
  const shortage = findShortage(error);
  if (shortage) return void showShortage(number(shortage.body.missing));
  const { t } = getTranslation();
  const heading = hasAdvice(error) ? "app.again.unanswered" : title;
  const words = { title: t(heading), message: failureText(error, t, fallback && t(fallback)) };
  const isSaid = openDialogs
    .get()
    .some((open) => open.title === words.title && open.message === words.message);
  if (!isSaid) void dialog.alert(words);
}
