/*
 * Lets a moderator move an application to a given target status with an optional note. The draft
 * note lives here and NoteSheet edits it through onNote, while the submit button runs the action
 * that sends it together with the target. Success closes the sheet and then confirms; failure
 * shows an error and doesn't close it.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { connectKeys } from "../connectQueries";
import type { ApplicationStatus, ConnectApplication } from "../connectRecords";
import { connectService } from "../connectService";
import { getConnectApplicationStatusLabel } from "../labels";
import { NoteSheet } from "./NoteSheet";

interface Props {
  application: ConnectApplication;
  target: ApplicationStatus;
  onClose: () => void;
}

export function StatusSheet({ application: { id, reviewNote }, target, onClose }: Props) {
  const { t, find } = useTranslation();
  const userId = useUserId();
  // Starts from the saved note. Later changes of reviewNote don't replace the draft, because
  // useState reads its argument on the first render only.
  const [note, setNote] = useState(reviewNote);
  const status = getConnectApplicationStatusLabel(target, find);
  // The note is trimmed on sending, not while typing: "  ok \n" is sent as "ok", and a note of
  // spaces as an empty string.
  const moving = useAction(
    () => connectService.updateApplicationStatus(id, { status: target, note: note.trim() }),
    {
      invalidates: [connectKeys.all(userId)],
      // The sheet closes before the alert opens, so the alert doesn't have to appear over it.
      onSuccess: () => {
        onClose();
        void dialog.alert({
          title: t("portal.connect.moderation.applicationSuccessTitle"),
          message: t("portal.connect.moderation.applicationSuccessBody"),
        });
      },
      // onClose isn't called here, so the draft stays available for another attempt.
      onFailure: (error) =>
        showFailure(
          error,
          "portal.connect.moderation.applicationActionError",
          "portal.connect.moderation.errorTitle",
        ),
    },
  );
  return (
    <NoteSheet
      title={t("portal.connect.moderation.applicationModalTitle")}
      hint={t("portal.connect.moderation.applicationModalSubtitle", { status })}
      placeholder={t("portal.connect.moderation.applicationReasonPlaceholder")}
      firstNote={reviewNote}
      note={note}
      onNote={setNote}
      testID="connect-moderation-application-reason-input"
      isSending={moving.isRunning}
      onClose={onClose}
      submit={
        <Button
          title={moving.isRunning ? t("portal.connect.moderation.working") : status}
          onPress={moving.run}
          busy={moving.isRunning}
          testID="connect-moderation-application-submit"
        />
      }
    />
  );
}
