/*
 * Asks for a note and sends the approval or rejection of an opportunity. The verdict selects a set
 * of texts, presets and a service call from one table, so both decisions share the same flow. The
 * note lives here, is edited through NoteSheet or the preset chips, and goes out when
 * VerdictButton is pressed.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { connectKeys } from "../connectQueries";
import type { ConnectOpportunity } from "../connectRecords";
import { connectService } from "../connectService";
import { addPreset } from "./addPreset";
import { NoteSheet } from "./NoteSheet";
import { type Verdict, VerdictButton } from "./VerdictButton";

interface Props {
  opportunity: ConnectOpportunity;
  verdict: Verdict;
  onClose: () => void;
}

/**
 * Holds translation keys, not texts, so they are translated on render in the current language. The
 * service functions are stored detached and later called without connectService in front, so they
 * must not rely on "this".
 */
const words = {
  approve: {
    title: "portal.connect.moderation.reasonApproveTitle",
    hint: "portal.connect.moderation.reasonHint",
    send: connectService.approveOpportunity,
    doneTitle: "portal.connect.moderation.approveSuccessTitle",
    done: "portal.connect.moderation.approveSuccessBody",
    presets: [
      "portal.connect.moderation.presets.approve.goodFirstStep",
      "portal.connect.moderation.presets.approve.clearLogistics",
      "portal.connect.moderation.presets.approve.verifiedCoordinator",
    ],
  },
  reject: {
    title: "portal.connect.moderation.reasonRejectTitle",
    hint: "portal.connect.moderation.rejectHint",
    send: connectService.rejectOpportunity,
    doneTitle: "portal.connect.moderation.rejectSuccessTitle",
    done: "portal.connect.moderation.rejectSuccessBody",
    presets: [
      "portal.connect.moderation.presets.reject.needLocation",
      "portal.connect.moderation.presets.reject.needExpectations",
      "portal.connect.moderation.presets.reject.needVerification",
    ],
  },
} as const;

export function DecisionSheet({ opportunity: { id, moderationNote }, verdict, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Starts from the earlier moderation note. The value is read only on mount, so a note that
  // changes on the server meanwhile doesn't overwrite what is being typed.
  const [note, setNote] = useState(moderationNote);
  const { title, hint, send, doneTitle, done, presets } = words[verdict];
  // Spaces around the note are dropped on sending. An empty note is sent as an empty reason.
  const deciding = useAction(() => send(id, { reason: note.trim() }), {
    invalidates: [connectKeys.all(userId)],
    // Closes the sheet before showing the message, so the alert doesn't appear on top of it. The
    // alert's promise is not awaited.
    onSuccess: () => {
      onClose();
      void dialog.alert({ title: t(doneTitle), message: t(done) });
    },
    // Doesn't call onClose, so the sheet and the typed note stay and the decision can be sent
    // again.
    onFailure: (error) =>
      showFailure(error, "portal.connect.moderation.actionError", "portal.connect.moderation.errorTitle"),
  });
  // firstNote is the same value that the note started from, so NoteSheet reports unsaved changes
  // only once the text differs. The chips update from the latest note, not the rendered one, so
  // two quick presses both count.
  return (
    <NoteSheet
      title={t(title)}
      hint={t(hint)}
      placeholder={t("portal.connect.moderation.reasonPlaceholder")}
      firstNote={moderationNote}
      note={note}
      onNote={setNote}
      testID="connect-moderation-reason-input"
      isSending={deciding.isRunning}
      onClose={onClose}
      submit={
        <VerdictButton
          verdict={verdict}
          onPress={deciding.run}
          busy={deciding.isRunning}
          testID="connect-moderation-submit"
        />
      }
    >
      <View style={styles.presets}>
        {presets.map((preset) => (
          <Chip key={preset} title={t(preset)} onPress={() => setNote((now) => addPreset(now, t(preset)))} />
        ))}
      </View>
    </NoteSheet>
  );
}

const styles = StyleSheet.create({ presets: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
