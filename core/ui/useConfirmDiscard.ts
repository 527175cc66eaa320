import { useTranslation } from "core/language/useTranslation";
import { useEffect, useRef } from "react";
import { dialog } from "./dialog";

/**
 * Returns a function that asks for confirmation before unsaved changes are discarded. While they are being sent, it
 * shows a message and resolves with false. The dialog closes by itself once the changes are saved, or the form is
 * unmounted.
 */
export function useConfirmDiscard(isUnsaved: boolean, isSending = false): () => Promise<boolean> {
  const { t } = useTranslation();
  const question = useRef<AbortController>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the dialog closes when the state changes
  useEffect(() => () => question.current?.abort(), [isUnsaved, isSending]);
  return async () => {
    question.current = new AbortController();
    const { signal } = question.current;
    if (isSending) {
      const [title, message] = [t("app.sending.title"), t("app.sending.message")];
      await dialog.alert({ title, message, isPassing: true, signal });
      return false;
    }
    return dialog.confirm({
      title: t("app.unsaved.title"),
      message: t("app.unsaved.message"),
      yes: t("app.unsaved.leave"),
      no: t("app.unsaved.stay"),
      danger: true,
      signal,
    });
  };
}
