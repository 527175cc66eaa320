/*
 * Shows the current question of a match in a card whose content follows the phase. Two pills for
 * category and difficulty stay on top, and the body below takes the first case that fits: waiting,
 * no question yet, the round's intro, its resolution, or else the picture, prompt and options.
 * Phase, seconds and answer state arrive as props and nothing is stored here, so the card shows
 * whatever the latest snapshot and clock say.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { useAnnouncement } from "core/ui/useAnnouncement";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { Waiting } from "../kit/Waiting";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot, ZevoPhase, ZevoQuestion } from "../records/matchRecords";
import { withSign } from "./matchFigures";
import { Options } from "./Options";
import type { Answering } from "./useAnswer";

interface Props {
  snapshot: ZevoMatchSnapshot | null;
  isLoading: boolean;
  phase: ZevoPhase;
  seconds: number;
  answering: Answering;
}

export function QuestionCard(props: Props) {
  const { t, find } = useTranslation();
  const { category, difficulty } = props.snapshot?.currentQuestion ?? {};
  // Falls back in two steps: without a question the code is undefined and the pill shows the
  // loading text, while a code without a translation is shown as it is.
  const name = (list: string, code?: string) =>
    code === undefined ? t("common.loading") : (find(`portal.zevo.${list}.${code}`) ?? code);
  return (
    <ZevoCard>
      <View style={styles.pills}>
        <ZevoPill tone="night" label={name("categories", category)} />
        <ZevoPill label={name("difficulties", difficulty)} />
      </View>
      <Body {...props} />
    </ZevoCard>
  );
}

function Body({ snapshot, isLoading, phase, seconds, answering }: Props) {
  const { t } = useTranslation();
  const question = snapshot?.currentQuestion;
  // Stands before the early returns because hooks must run in the same order on each render.
  // During the intro the prompt is neither shown nor passed on here.
  useAnnouncement(phase === "question_open" ? question?.prompt : undefined);
  // Loading matters only without a snapshot: one that is already held stays on screen while the
  // connection is being made.
  if (!snapshot && isLoading) return <Waiting />;
  if (!question) return <ZevoText>{t("portal.zevo.match.waitingQuestion")}</ZevoText>;
  if (phase === "round_intro")
    return (
      <View style={styles.intro}>
        <ZevoText kind="title" isHeading align="center">
          {t("portal.zevo.match.phaseIntroTitle")}
        </ZevoText>
        <ZevoText quiet align="center">
          {t("portal.zevo.match.phaseIntroBody", { count: seconds })}
        </ZevoText>
      </View>
    );
  if (phase === "round_resolved") return <Resolution question={question} snapshot={snapshot} />;
  // The phases left over share this view, and the options are open in "question_open" alone.
  return (
    <>
      <Picture question={question} />
      <ZevoText kind="heading">{question.prompt}</ZevoText>
      <Options question={question} answering={answering} isOpen={phase === "question_open"} />
    </>
  );
}

function Resolution({ question, snapshot }: { question: ZevoQuestion; snapshot: ZevoMatchSnapshot }) {
  const { t } = useTranslation();
  const { resolution } = snapshot;
  const answer =
    resolution?.correctAnswer && t("portal.zevo.match.correctAnswer", { answer: resolution.correctAnswer });
  useAnnouncement(t("portal.zevo.match.phaseResolvedTitle"), answer);
  return (
    <>
      <View style={styles.head}>
        <ZevoText kind="title" isHeading style={styles.title}>
          {t("portal.zevo.match.phaseResolvedTitle")}
        </ZevoText>
        {resolution ? <Gain points={resolution.scoreDelta} /> : null}
      </View>
      <ZevoText>{question.prompt}</ZevoText>
      {answer ? <ZevoText kind="strong">{answer}</ZevoText> : null}
      {question.explanation ? <ZevoText quiet>{question.explanation}</ZevoText> : null}
    </>
  );
}

function Gain({ points }: { points: number }) {
  // Zero gets no colour, and React Native skips the undefined entry in the style array, so the
  // text keeps its usual colour. 5 points show as "+5" in emerald, -3 as "-3" in crimson.
  const color = points > 0 ? ZEVO_COLORS.emerald : points < 0 ? ZEVO_COLORS.crimson : undefined;
  return (
    <ZevoText kind="title" style={[styles.gain, color && { color }]}>
      {withSign(points)}
    </ZevoText>
  );
}

function Picture({ question: { assetUrl } }: { question: ZevoQuestion }) {
  // A falsy address renders nothing, so no space of 180 is left empty above the prompt.
  const address = getMediaUrl(assetUrl);
  return address ? <Image source={address} style={styles.picture} contentFit="cover" alt="" /> : null;
}

const styles = StyleSheet.create({
  pills: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  intro: { minHeight: 160, justifyContent: "center", gap: 8 },
  head: { flexDirection: "row", alignItems: "center", gap: 10 },
  title: { flex: 1 },
  gain: { fontSize: 28, lineHeight: 34 },
  picture: { width: "100%", height: 180, borderRadius: 16, marginBottom: 4 },
});
