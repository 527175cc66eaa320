/*
 * Sends the answers of one exam to the server and holds the result, which stays undefined until a
 * submission succeeds. `submit` checks for completeness first, so incomplete answers lead to a
 * message and no request.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showProblem } from "core/ui/showProblem";
import { useState } from "react";
import { weakTopicsKey } from "../educationQueries";
import type { ExamAnswers, ExamQuestion, ExamResult } from "../educationRecords";
import { educationService } from "../educationService";

/** Submits the answers and returns the result. */
export function useSubmission(moduleId: number) {
  const { t } = useTranslation();
  const [result, setResult] = useState<ExamResult>();
  const { run, isRunning } = useAction(
    (answers: ExamAnswers) => educationService.submitExam(moduleId, answers),
    {
      invalidates: [weakTopicsKey(useUserId())],
      onSuccess: setResult,
      // Leaves `result` undefined, so the exam screen stays on its questions and the user can
      // submit again.
      onFailure: () => void showProblem(t("education.submitError")),
      whileOpen: true,
    },
  );
  const submit = (questions: ExamQuestion[], answers: ExamAnswers) => {
    // One missing answer is enough to stop: with answers for 9 of 10 questions, `run` isn't
    // called.
    if (questions.every(({ ID }) => answers[ID] !== undefined)) return void run(answers);
    void dialog.alert({ title: t("education.attention"), message: t("education.answerAll") });
  };
  return { submit, isRunning, result };
}
