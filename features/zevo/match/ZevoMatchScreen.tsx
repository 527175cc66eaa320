/*
 * Puts a running match together: the session supplies the snapshot and the connection state, the
 * clock turns the snapshot into phase and seconds, and `useAnswer` combines both into the state of
 * the player's answer. These values flow down to the cards, which keep no copy of the snapshot.
 * Two effects act on changes: one leaves for the results when the match has finished, the other
 * scrolls to the question when a round begins.
 */
import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import Eye from "lucide-react-native/icons/eye";
import Lock from "lucide-react-native/icons/lock";
import Send from "lucide-react-native/icons/send";
import { useEffect, useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { IconLine } from "../kit/IconLine";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { modeTitle } from "../modes";
import type { MatchParams } from "../routes";
import { useMatchClock } from "../session/matchClock";
import { useZevoMatchSession } from "../session/useZevoMatchSession";
import { ModeSummary } from "./ModeSummary";
import { QuestionCard } from "./QuestionCard";
import { Countdown, RoundHead } from "./RoundHead";
import { Scoreboard } from "./Scoreboard";
import { SiddhiPanel } from "./SiddhiPanel";
import { getAnswerPreview, useAnswer } from "./useAnswer";

/** A running match. The server controls it; the screen changes phases by the server's clock. */
export default function ZevoMatchScreen({ mode, matchCode }: MatchParams) {
  const { t } = useTranslation();
  const replace = useReplace();
  const { snapshot, connectionState, problem, tellProblem, retry } = useZevoMatchSession(matchCode);
  const time = useMatchClock(snapshot);
  const { phase, seconds } = time;
  // Needs the clock as well as the snapshot, because it submits a complete choice by itself in the
  // last open second, without a press on the footer's button. Failures go to `tellProblem`, as
  // those of the siddhi panel do.
  const answering = useAnswer(matchCode, snapshot, time, tellProblem);
  // `isGiven` is true from the moment the request starts, `hasArrived` only once the answer is
  // confirmed. The card below uses the difference to show "on its way" or "locked". `chosen` can
  // be empty for a confirmed answer, for instance when the screen was opened again after
  // answering, so that case has its own text.
  const { isGiven, hasArrived, isOut, chosen, isComplete, submit } = answering;
  // May hold the question's null or undefined instead of a boolean, which is why `disabled` wraps
  // it in `Boolean`.
  const isOpen = phase === "question_open" && snapshot?.currentQuestion && !isGiven && !isOut;
  const isFinished = snapshot?.match.status === "finished";
  const scroller = useRef<ScrollView>(null);
  // Bottom edge of the block above the question. Undefined until the first layout, which holds
  // back the scrolling until there is a position.
  const [questionTop, setQuestionTop] = useState<number>();
  // The id, not the round object, is the effect's dependency, so further snapshots of the same
  // round don't scroll again.
  const round = snapshot?.currentRound?.id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: navigates once, when the match has ended
  useEffect(() => {
    // Also runs when the very first snapshot already says "finished".
    if (isFinished) replace("ZevoResults", { mode, matchCode });
  }, [isFinished]);

  // Scrolls to the question at the start of each round, because time is short.
  useEffect(() => {
    // A block that ends at 411.6 is stored as 412 and scrolls to 418. Rounding also keeps tiny
    // layout differences from setting a new position and scrolling once more.
    if (round && questionTop !== undefined)
      scroller.current?.scrollTo({ y: questionTop + 6, animated: true });
  }, [round, questionTop]);

  // Stands above the round head while there is no snapshot, and below the question afterwards.
  // There it is outside the measured block, so a failure during play neither pushes the question
  // down nor starts a scroll.
  const failure = <ProblemCard problem={problem} onRetry={retry} />;
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.match.title")}
      subtitle={t("portal.zevo.match.subtitle")}
      headerRight={<ZevoPill tone="gold" label={t(modeTitle(mode))} />}
      scroller={scroller}
      footer={
        <View style={styles.footer}>
          <Countdown seconds={seconds} />
          <View style={styles.button}>
            <ZevoPrimaryButton
              tone={isOpen ? "gold" : "night"}
              label={t(isOpen ? "portal.zevo.actions.answer" : "portal.zevo.match.waitingResolve")}
              disabled={Boolean(isOpen) && !isComplete}
              onPress={submit}
            />
          </View>
        </View>
      }
    >
      <View
        // Measures the header above the question: `onLayout` of the question itself doesn't fire if only its position
        // changes.
        onLayout={({ nativeEvent: { layout } }) => setQuestionTop(Math.round(layout.y + layout.height))}
        style={styles.head}
      >
        {snapshot ? null : failure}
        <RoundHead snapshot={snapshot} connectionState={connectionState} phase={phase} seconds={seconds} />
        <ZevoSectionTitle
          title={t("portal.zevo.match.questionTitle")}
          subtitle={t("portal.zevo.match.questionSubtitle")}
        />
      </View>
      <QuestionCard
        snapshot={snapshot}
        isLoading={connectionState === "connecting"}
        phase={phase}
        seconds={seconds}
        answering={answering}
      />
      {snapshot ? failure : null}
      {isOut || (phase === "answer_locked" && !isGiven) ? (
        <ZevoCard tone="night">
          <IconLine icon={Eye}>{t(`portal.zevo.match.${isOut ? "out" : "noAnswer"}`)}</IconLine>
        </ZevoCard>
      ) : null}
      {isGiven ? (
        <ZevoCard tone="night">
          {hasArrived ? (
            <IconLine icon={Lock} title={t("portal.zevo.match.answerLockedTitle")}>
              {chosen.length > 0
                ? t("portal.zevo.match.answerLockedBody", { answer: getAnswerPreview(chosen) })
                : t("portal.zevo.match.answerLockedWaiting")}
            </IconLine>
          ) : (
            <IconLine icon={Send}>
              {t("portal.zevo.match.answerOnItsWay", { answer: getAnswerPreview(chosen) })}
            </IconLine>
          )}
        </ZevoCard>
      ) : null}
      <SiddhiPanel matchCode={matchCode} snapshot={snapshot} phase={phase} onFailure={tellProblem} />
      <ModeSummary mode={mode} snapshot={snapshot} />
      <Scoreboard scoreboard={snapshot?.scoreboard ?? []} />
    </ZevoScreenLayout>
  );
}

const styles = StyleSheet.create({
  head: { gap: 14 },
  footer: { flexDirection: "row", alignItems: "center", gap: 14 },
  button: { flex: 1 },
});
