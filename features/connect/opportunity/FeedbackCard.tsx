/*
 * Frames the feedback section of an opportunity and chooses between the form and a notice that
 * explains why it is closed. The choice rests on canSubmitFeedback from the page data; the status
 * of the viewer's application merely selects the wording of the notice.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { ConnectOpportunityPage } from "../connectRecords";
import { FeedbackForm } from "./FeedbackForm";

interface Props {
  page: ConnectOpportunityPage;
  opportunityId: number;
}

/** Feedback form, for confirmed participants only. */
export function FeedbackCard({ page, opportunityId }: Props) {
  const { t } = useTranslation();
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("portal.connect.feedback.title")}</Text>
      <Text tone="secondary">{t("portal.connect.feedback.subtitle")}</Text>
      {page.canSubmitFeedback ? (
        <FeedbackForm opportunityId={opportunityId} />
      ) : (
        <Closed status={page.viewerApplication?.status} />
      )}
    </Card>
  );
}

function Closed({ status }: { status?: string }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Pending and rejected have their own texts; other statuses, and no application at all, share
  // "locked". The value becomes part of two translation keys, such as pendingTitle and
  // pendingBody, so a new state needs both.
  const state = status === "pending" || status === "rejected" ? status : "locked";
  return (
    <View style={[styles.closed, { backgroundColor: colors.background, borderColor: colors.border }]}>
      <Text kind="strong">{t(`portal.connect.feedback.${state}Title`)}</Text>
      <Text kind="label" tone="secondary">
        {t(`portal.connect.feedback.${state}Body`)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  closed: { gap: 4, padding: 14, borderRadius: 14, borderWidth: 1 },
});
