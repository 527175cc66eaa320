import type { Language } from "core/language/languages";
import type { CharityProject } from "./charityRecords";

/** Progress towards the goal, from 0 to 1. Always 0 without a goal. */
export const progressOf = ({ raisedAmount, goalAmount }: CharityProject): number =>
  goalAmount > 0 ? Math.min(raisedAmount / goalAmount, 1) : 0;

/** The list accepts no donations for an organisation whose report is overdue. */
export const isPaused = ({ nextReportDue }: CharityProject, now: number): boolean =>
  Date.parse(nextReportDue) < now;

/** Name of one impact unit, such as "hot meal", in the given language. */
export function nameUnit(
  { labelEn, labelRu, labelHi }: CharityProject["impactMetrics"][number],
  language: Language,
): string {
  return { en: labelEn, ru: labelRu, hi: labelHi }[language] || labelEn;
}
