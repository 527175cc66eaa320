import { failureText, findShortage, hasAdvice, isDeclined } from "core/api/failure";
import { number } from "core/api/records";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { dialog, openDialogs } from "./dialog";
import { showShortage } from "./showShortage";

/**
 * Tells a person what went wrong: in the server's words if it sent some, else in those of the given text. If it may have
 * been done all the same, they read where to look. Whoever has too few QMX reads how more come. Several photos that fail at
 * once say so once.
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
