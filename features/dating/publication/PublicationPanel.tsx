/*
 * Shows how far the publication of a profile has come and submits the profile. The status comes
 * from usePublication and is refreshed by polling. The button stays in place while the status is
 * loading or has failed to load. With unsaved changes in the surrounding form, it asks the user to
 * save first and submits nothing.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { usePolling } from "core/query/usePolling";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { datingKeys } from "../datingKeys";
import type { DatingPublicationStatus } from "../datingRecords";
import { datingService } from "../datingService";
import { usePublication } from "./usePublication";

interface Props {
  userId: number;
  /** Whether the surrounding form has unsaved changes. */
  isUnsaved: boolean;
}

/** Publication status of the profile, with the button that submits it as last saved. */
export function PublicationPanel({ userId, isUnsaved }: Props) {
  const { t } = useTranslation();
  const publication = usePublication(userId);
  usePolling(publication.refetch);
  // Only the user's id is sent, so edits still in the form can't be part of what is submitted.
  // Afterwards the queries under `datingKeys.all` are invalidated, not just the publication
  // status.
  const submit = useAction(() => datingService.submitProfile(userId), {
    invalidates: [datingKeys.all(userId)],
    whileOpen: true,
    // A reason in the response takes the place of the general message; an empty one doesn't,
    // because of `||`.
    onSuccess: ({ status, reason }) =>
      void dialog.alert({
        title: t(`dating.status.${status}`),
        message: reason || t("dating.publicationSubmitted"),
      }),
    onFailure: (error) => showFailure(error, "dating.publicationSubmitError"),
  });
  const remind = () => void dialog.alert({ title: t("common.info"), message: t("dating.saveFirst") });
  return (
    <Card style={styles.panel}>
      <Text kind="heading">{t("dating.publicationTitle")}</Text>
      <PartState query={publication} />
      {publication.data ? <Progress {...publication.data} /> : null}
      <Button
        kind={publication.data && !isUnderWay(publication.data) ? "primary" : "secondary"}
        title={t("dating.submitForPublication")}
        onPress={isUnsaved ? remind : submit.run}
        busy={submit.isRunning}
      />
    </Card>
  );
}

function Progress({ status, reason, approvedCount, requiredApprovals }: DatingPublicationStatus) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Share of the bar that is filled: 1 approval of 2 gives 0.5 and a width of 50%, while 3 of 2
  // would give 1.5 and is held at 1, so the bar ends at its track. The caption below still shows
  // the real numbers.
  const part = Math.min(approvedCount / requiredApprovals, 1);
  return (
    <>
      <Text kind="strong">
        {`${t("dating.publicationStatusLabel")}: `}
        <Text kind="strong" tone={tones[status] ?? "accent"}>
          {t(`dating.status.${status}`)}
        </Text>
      </Text>
      <Text tone="secondary">{reason || t("dating.publicationHint")}</Text>
      <View style={[styles.track, { backgroundColor: colors.border }]}>
        <View style={[styles.part, { width: `${part * 100}%`, backgroundColor: colors.accent }]} />
      </View>
      <Text kind="caption" tone="secondary">
        {t("dating.approvalsProgress", { approved: approvedCount, required: requiredApprovals })}
      </Text>
    </>
  );
}

/**
 * Matches by prefix, so a new status that starts with "pending" is covered too. It only makes the
 * button less prominent: the profile can still be submitted.
 */
const isUnderWay = ({ status }: DatingPublicationStatus) =>
  status === "published" || status.startsWith("pending");

/**
 * Statuses that aren't listed get the "accent" tone in Progress.
 */
const tones: Partial<Record<DatingPublicationStatus["status"], "success" | "danger">> = {
  published: "success",
  rejected: "danger",
  flagged_after_publish: "danger",
};

const styles = StyleSheet.create({
  panel: { gap: 10 },
  track: { height: 6, borderRadius: 3, overflow: "hidden" },
  part: { height: 6, borderRadius: 3 },
});
