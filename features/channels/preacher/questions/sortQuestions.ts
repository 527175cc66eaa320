import type { PreacherQuestion } from "core/support/supportRecords";

/** The most wanted first; of two alike, the newer one. */
export const sortQuestions = (questions: PreacherQuestion[]): PreacherQuestion[] =>
  questions.toSorted(
    (one, other) =>
      other.voteCount - one.voteCount ||
      Date.parse(other.createdAt) - Date.parse(one.createdAt) || // not a number where one can't be read
      other.id - one.id,
  );
