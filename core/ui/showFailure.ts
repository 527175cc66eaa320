import { Declined, failureText } from "core/api/failure";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { dialog } from "./dialog";

/** Tells a person what went wrong: in the server's words if it sent some, else in those of the given text. */
export function showFailure(error: unknown, fallback?: TextKey, title: TextKey = "common.error"): void {
  if (error instanceof Declined) return;
  const { t } = getTranslation();
  void dialog.alert({ title: t(title), message: failureText(error, t, fallback && t(fallback)) });
}
