import { useTranslation } from "core/language/useTranslation";
import { useEffect, useRef } from "react";
import { dialog } from "./dialog";

/**
 * Asks before unsaved words are given up. A save that was on its way may end meanwhile: once nothing is unsaved, or the form
 * is gone, the question goes too, as if the person had stayed.
 */
export function useMayLoseWords(isUnsaved: boolean): () => Promise<boolean> {
  const { t } = useTranslation();
  const question = useRef<AbortController>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends with the words it is about
  useEffect(() => () => question.current?.abort(), [isUnsaved]);
  return () => {
    question.current = new AbortController();
    return dialog.confirm({
      title: t("app.unsaved.title"),
      message: t("app.unsaved.message"),
      yes: t("app.unsaved.leave"),
      no: t("app.unsaved.stay"),
      danger: true,
      signal: question.current.signal,
    });
  };
}
