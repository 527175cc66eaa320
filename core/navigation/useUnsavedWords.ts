import { usePreventRemove } from "@react-navigation/native";
import { useMayLoseWords } from "core/ui/useMayLoseWords";
import { holdPage } from "platform/holdPage";
import { useEffect } from "react";
import { isFinishing } from "./finish";
import { navigationRef } from "./open";

/** The way out that is being dealt with. Several forms on one screen ask but once. */
let latest: object | undefined;

/**
 * While a form holds words that aren't saved (a dirty form), every way out of its screen asks first. While something is
 * being sent, an order without a word too, it waits for the end. `useRecordForm` sees to it by itself; a sheet is told
 * with `isUnsaved` and `isSending`.
 */
export function useUnsavedWords(isUnsaved: boolean, isSending = false): void {
  const mayLoseWords = useMayLoseWords(isUnsaved, isSending);
  const isHeld = isUnsaved || isSending;
  useEffect(() => (isHeld ? holdPage() : undefined), [isHeld]);
  usePreventRemove(isHeld, ({ data: { action } }) => {
    if (action === latest) return;
    latest = action;
    const leave = () => navigationRef.dispatch(action);
    if (isFinishing()) leave();
    else void mayLoseWords().then((isLeaving) => isLeaving && leave());
  });
}
