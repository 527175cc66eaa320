import type { PreacherQuestion } from "core/support/supportRecords";

/** Most votes first; newest first among equals. */
export const sortQuestions = (questions: PreacherQuestion[]): PreacherQuestion[] =>
  questions.toSorted(
    (one, other) =>
      other.voteCount - one.voteCount ||
      Date.parse(other.createdAt) - Date.parse(one.createdAt) || // NaN if a date is invalid
      other.id - one.id,
  );
