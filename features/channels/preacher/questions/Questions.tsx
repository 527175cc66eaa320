/*
 * Lists a preacher's questions as cards with a vote chip each. The query and its sorted list come
 * in from useQuestions, called by the parent, while each card makes its own vote action through
 * useVote. That action rewrites the cached list, so a vote comes back to the card as a changed
 * question prop and the card may move to another place.
 */
import { useTranslation } from "core/language/useTranslation";
import type { PreacherQuestion } from "core/support/supportRecords";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import ThumbsUp from "lucide-react-native/icons/thumbs-up";
import { StyleSheet, View } from "react-native";
import { type useQuestions, useVote } from "./useQuestions";

/**
 * The parent spreads the result of useQuestions here and adds the channel's id, which useVote
 * needs to find the same cached list.
 */
interface Props extends ReturnType<typeof useQuestions> {
  channelId: number;
}

/** Questions for the preacher, which readers can vote for. */
export function Questions({ channelId, query, questions }: Props) {
  const { t } = useTranslation();
  return (
    <ReadPart
      title={t("portal.channelDetailsSadhu.questions.title")}
      query={query}
      empty={questions?.length ? undefined : t("portal.channelDetailsSadhu.questions.empty")}
    >
      {questions?.map((question) => (
        <Question key={question.id} channelId={channelId} question={question} />
      ))}
    </ReadPart>
  );
}

/**
 * A component of its own because useVote is a hook and can't be called inside the map above. This
 * also gives each card its own running state, so a vote in progress disables just that card's
 * chip.
 */
function Question({ channelId, question }: { channelId: number; question: PreacherQuestion }) {
  const { t } = useTranslation();
  const vote = useVote(channelId, question.id);
  // An empty subject or excerpt is replaced by a fallback text, and a vote count below zero is
  // shown as 0.
  const { subject, excerpt, voteCount, myVote } = question;
  return (
    <Card>
      <Text kind="strong" lines={1}>
        {subject || t("portal.channelDetailsSadhu.questions.fallbackSubject")}
      </Text>
      <Text kind="label" tone="secondary" lines={2}>
        {excerpt || t("portal.channelDetailsSadhu.questions.fallbackExcerpt")}
      </Text>
      <View style={styles.line}>
        <Text kind="label" style={styles.fill}>
          {t("portal.channelDetailsSadhu.questions.votes", { count: Math.max(0, voteCount) })}
        </Text>
        <Chip
          icon={ThumbsUp}
          selected={myVote}
          title={t(`portal.channelDetailsSadhu.questions.${myVote ? "supported" : "support"}`)}
          disabled={vote.isRunning}
          onPress={vote.run}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
