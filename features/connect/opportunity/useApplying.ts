/*
 * Keeps the message of an application and sends it, for a button and a field that are rendered in
 * different places. Success empties the message and confirms.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { connectKeys } from "../connectQueries";
import { connectService } from "../connectService";

export type Applying = ReturnType<typeof useApplying>;

/** State of the application form and its request. */
export function useApplying(opportunityId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [note, setNote] = useState("");
  // Reads the note when run, so the field and the button must use the same instance of this hook.
  const sending = useAction(() => connectService.apply(opportunityId, { message: note }), {
    invalidates: [connectKeys.all(userId)],
    // Emptying the note also ends the unsaved state below.
    onSuccess: () => {
      setNote("");
      void dialog.alert({
        title: t("portal.connect.apply.successTitle"),
        message: t("portal.connect.apply.successBody"),
      });
    },
    // The note is kept, so the user can send it again.
    onFailure: (error) =>
      showFailure(error, "portal.connect.apply.errorBody", "portal.connect.apply.errorTitle"),
  });
  // Spaces alone don't count as unsaved text.
  useUnsavedChanges(note.trim() !== "", sending.isRunning);
  return { note, setNote, send: sending.run, isSending: sending.isRunning };
}
