import { ApiFailure, failureText } from "core/api/failure";
import { text } from "core/api/records";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";

/** Tells why something in the settings failed: `onFailure: alertFailure("chat.uploadError")`. */
export function useFailureAlert() {
  const { t } = useTranslation();
  return (fallback: TextKey) => (error: unknown) => {
    // Of the settings the server also speaks in `message`.
    const said = error instanceof ApiFailure && !error.words ? text(error.body.message).trim() : "";
    void dialog.alert({ title: t("common.error"), message: said || failureText(error, t, t(fallback)) });
  };
}
