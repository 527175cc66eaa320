/*
 * Runs the exam of one module from loading to verdict. The questions come from a query, while the
 * place and the chosen answers live here as state; the footer moves the place and the question
 * page writes the answers. Finishing hands both the questions and the answers to the submission
 * hook, whose result then replaces the whole screen.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { Screen } from "core/ui/Screen";
import { Skeleton } from "core/ui/Skeleton";
import { ReadState } from "core/ui/states";
import { useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { useExam } from "../educationQueries";
import type { ExamAnswers } from "../educationRecords";
import { ExamFooter } from "./ExamFooter";
import { ExamHead } from "./ExamHead";
import { QuestionPage } from "./QuestionPage";
import { useSubmission } from "./useSubmission";
import { Verdict } from "./Verdict";

interface Props {
  moduleId: number;
  title: string;
}

/** Exam of a module, one question at a time. Answers are kept until the server has evaluated them. */
export default function ExamTrainerScreen({ moduleId, title }: Props) {
  const { t } = useTranslation();
  const heading = t("education.examTrainerTitle");
  const exam = useExam(moduleId);
  const [place, setPlace] = useState(0);
  const scroller = useRef<ScrollView>(null);
  // Maps a question's ID to the ID of the chosen option. A question without an entry is
  // unanswered, and moving between questions leaves the entries in place.
  const [answers, setAnswers] = useState<ExamAnswers>({});
  const { submit, isRunning, result } = useSubmission(moduleId);

  // There is something to lose from the first chosen answer until a result arrives. A failed
  // submission sets no result, so leaving still counts as losing answers.
  useUnsavedChanges(!result && Object.keys(answers).length > 0, isRunning);

  const move = (to: number) => {
    setPlace(to);
    scroller.current?.scrollTo({ y: 0, animated: false }); // starts at the top of the next question
  };

  // Comes before the check of the query, so a result is shown whatever state the questions are in.
  // The key makes React mount a new `Screen` here instead of reusing the one that held the
  // questions.
  if (result)
    return (
      <Screen key="result" title={heading} scroll>
        <Verdict result={result} />
      </Screen>
    );
  if (!exam.data)
    return (
      // Needs the same `scroller`, because browsers attach it only at the first render.
      <Screen title={heading} scroll scroller={scroller}>
        <ReadState query={exam} loading={<ExamSkeleton />} failedText={t("education.loadError")} />
      </Screen>
    );

  const questions = exam.data;
  // Undefined when the exam has no questions. The page is then left out, and the head gets a total
  // of 0.
  const question = questions[place];
  // Compared with undefined further down, not tested for truth, so that an option with ID 0 would
  // count as an answer.
  const chosen = question && answers[question.ID];
  return (
    <Screen
      title={heading}
      scroll
      scroller={scroller}
      footer={
        <ExamFooter
          place={place}
          isLast={place === questions.length - 1}
          isAnswered={chosen !== undefined}
          isSubmitting={isRunning}
          onMove={move}
          onFinish={() => submit(questions, answers)}
        />
      }
    >
      <ExamHead title={title} current={place + 1} total={questions.length} />
      {question ? (
        <QuestionPage
          key={question.ID}
          question={question}
          chosen={chosen}
          onChoose={(option) => setAnswers((now) => ({ ...now, [question.ID]: option }))}
        />
      ) : null}
    </Screen>
  );
}

const ExamSkeleton = () => (
  <View style={styles.skeleton}>
    <Skeleton height={130} borderRadius={18} />
    <Skeleton height={64} borderRadius={18} />
    <Skeleton height={64} borderRadius={18} />
  </View>
);

const styles = StyleSheet.create({ skeleton: { gap: 14 } });
