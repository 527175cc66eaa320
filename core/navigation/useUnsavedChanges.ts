import { usePreventRemove } from "@react-navigation/native";
import { useConfirmDiscard } from "core/ui/useConfirmDiscard";
import { preventPageClose } from "platform/preventPageClose";
import { useEffect } from "react";
import { isFinishing } from "./finish";
import { navigationRef } from "./open";

/** The navigation action being handled, so that several forms on one screen ask only once. */
let latest: object | undefined;

/**
 * Asks for confirmation before the user leaves a screen with a dirty form. While the form is being sent, leaving is
 * blocked. `useRecordForm` already includes this; for a form in a sheet, pass `isUnsaved` and `isSending` to the sheet.
 */
export function useUnsavedChanges(isUnsaved: boolean, isSending = false): void {
  const mayLoseWords = useConfirmDiscard(isUnsaved, isSending);
  const isHeld = isUnsaved || isSending;
  useEffect(() => (isHeld ? preventPageClose() : undefined), [isHeld]);
  usePreventRemove(isHeld, ({ data: { action } }) => {
    if (action === latest) return;
    latest = action;
    const leave = () => navigationRef.dispatch(action);
    if (isFinishing()) leave();
    else void mayLoseWords().then((isLeaving) => isLeaving && leave());
  });
}
