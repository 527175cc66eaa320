/*
 * Holds the viewer's side of an opportunity: the state of their application, the note for a new
 * one, and links to the source and to moderation. The note field and the apply button are separate
 * components that share one Applying object, because the screen puts the button in its footer,
 * outside this card.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { ConnectApplication, ConnectOpportunity, ConnectOpportunityPage } from "../connectRecords";
import { getConnectApplicationStatusLabel } from "../labels";
import { openSource } from "../openSource";
import type { Applying } from "./useApplying";

interface Props {
  page: ConnectOpportunityPage;
  opportunity: ConnectOpportunity;
  /** Undefined if the user can't apply at the moment. */
  applying?: Applying;
}

/**
 * The parts are independent of each other. After a rejection, for example, the old status with its
 * review note stands above an empty field for the next application. The field is disabled during
 * sending, since useApplying clears the note on success and would discard anything typed
 * meanwhile.
 */
export function JoinCard({ page, opportunity: { id, sourceLink }, applying }: Props) {
  const { t } = useTranslation();
  // canManageApplications comes with the page data and opens moderation for this opportunity's id.
  const { viewerApplication, canManageApplications } = page;
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("portal.connect.apply.title")}</Text>
      {viewerApplication ? <State application={viewerApplication} /> : null}
      {applying ? (
        <Field
          value={applying.note}
          onChange={applying.setNote}
          placeholder={t("portal.connect.apply.placeholder")}
          multiline
          isLow
          maxLength={2000}
          disabled={applying.isSending}
        />
      ) : null}
      {sourceLink ? (
        <Button
          kind="quiet"
          title={t("portal.connect.details.source")}
          onPress={() => openSource(sourceLink)}
        />
      ) : null}
      {canManageApplications ? (
        <Button
          kind="quiet"
          title={t("portal.connect.apply.manageApplications")}
          onPress={() => open("ConnectModeration", { opportunityId: id })}
        />
      ) : null}
    </Card>
  );
}

/**
 * Needs the same Applying object as the card's field; a second useApplying call would have its own
 * empty note.
 */
export function ApplyButton({ applying: { send, isSending } }: { applying: Applying }) {
  const { t } = useTranslation();
  return (
    <Button
      title={t(isSending ? "portal.connect.apply.loading" : "portal.connect.apply.submit")}
      onPress={send}
      busy={isSending}
    />
  );
}

/**
 * The review note is shown only if it has text, and can be selected for copying.
 */
function State({ application: { status, reviewNote } }: { application: ConnectApplication }) {
  const { t, find } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={[styles.state, { backgroundColor: colors.accentSoft }]}>
      <Text kind="label" tone="secondary">
        {t("portal.connect.apply.statusTitle")}
      </Text>
      <Text kind="strong" tone="accent">
        {getConnectApplicationStatusLabel(status, find)}
      </Text>
      {reviewNote ? <Text selectable>{reviewNote}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  state: { gap: 2, padding: 12, borderRadius: 14 },
});
