import { usePreventRemove } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { mayLoseWords } from "core/ui/mayLoseWords";
import { holdPage } from "platform/holdPage";
import { useEffect } from "react";
import { isFinishing } from "./finish";
import { navigationRef } from "./open";

/**
 * While a form holds words that aren't saved, every way out of its screen asks first. `useRecordForm` sees to it by
 * itself; a sheet is told with `isUnsaved`.
 */
export function useUnsavedWords(isUnsaved: boolean): void {
  const { t } = useTranslation();
  useEffect(() => (isUnsaved ? holdPage() : undefined), [isUnsaved]);
  usePreventRemove(isUnsaved, ({ data: { action } }) => {
    const leave = () => navigationRef.dispatch(action);
    if (isFinishing()) leave();
    else void mayLoseWords(t).then((isLeaving) => isLeaving && leave());
  });
}
