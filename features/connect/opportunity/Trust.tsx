/*
 * Displays feedback in two forms: averages over the participants and a list of single opinions.
 * Both go through trustSigns for the questions, so a question added there appears in both,
 * provided that the records carry its fields.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { ConnectFeedback, ConnectTrustSummary } from "../connectRecords";
import { trustSigns } from "./trustSigns";

/** Summary of the participants' feedback. */
export function TrustCard({ trust }: { trust: ConnectTrustSummary }) {
  // Field names are built from the flag: feltSafe reads feltSafePercent. The summary therefore
  // needs a matching Percent field for each entry of trustSigns.
  const { t } = useTranslation();
  const { decimal } = useFormat();
  return (
    <Card>
      <Text kind="heading">{t("portal.connect.feedback.trustTitle")}</Text>
      <Text kind="strong" tone="accent">
        {t("portal.connect.feedback.ratingLine", {
          rating: decimal(trust.averageRating),
          count: trust.reviewsCount,
        })}
      </Text>
      {trustSigns.map(({ flag, text }) => (
        <Text key={flag}>{`${t(text)}: ${trust[`${flag}Percent`]}%`}</Text>
      ))}
    </Card>
  );
}

/** The latest feedback of participants. */
export function RecentFeedback({ feedback }: { feedback: ConnectFeedback[] }) {
  // The rest pattern leaves the flags after the displayed fields are taken out. If feltSafe and
  // wouldReturn are true and newcomerFriendly is false, the caption joins the first and third
  // texts. With none true it is empty.
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Card>
      <Text kind="heading">{t("portal.connect.feedback.recentTitle")}</Text>
      {feedback.map(({ id, authorLabel, rating, comment, ...flags }) => (
        <View key={id} style={[styles.opinion, { backgroundColor: colors.background }]}>
          <Text kind="strong">{`${authorLabel} • ${rating}/5`}</Text>
          {comment ? <Text selectable>{comment}</Text> : null}
          <Text kind="caption" tone="secondary">
            {trustSigns
              .filter(({ flag }) => flags[flag])
              .map(({ text }) => t(text))
              .join(" • ")}
          </Text>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ opinion: { gap: 4, padding: 12, borderRadius: 14 } });
