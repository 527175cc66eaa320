import { useTranslation } from "core/language/useTranslation";
import { useEffect, useRef } from "react";
import { dialog } from "./dialog";

/**
 * Asks before unsaved words are given up. While they are being sent nobody knows yet whether they are safe, so the person
 * hears of that and stays. Sending may end meanwhile: once nothing is unsaved, or the form is gone, the question goes too.
 */
export function useMayLoseWords(isUnsaved: boolean, isSending = false): () => Promise<boolean> {
  const { t } = useTranslation();
  const question = useRef<AbortController>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends with the words it is about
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
