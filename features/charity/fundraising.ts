import type { Language } from "core/language/languages";
import type { CharityProject } from "./charityRecords";

/** How much of its goal a project has reached, from 0 to 1. Without a goal there is nothing to reach. */
export const progressOf = ({ raisedAmount, goalAmount }: CharityProject): number =>
  goalAmount > 0 ? Math.min(raisedAmount / goalAmount, 1) : 0;

/** The list takes nothing for an organisation that owes its report. */
export const isPaused = ({ nextReportDue }: CharityProject, now: number): boolean =>
  Date.parse(nextReportDue) < now;

/** What one unit of the impact is: "hot meal". */
export function nameUnit(
  { labelEn, labelRu, labelHi }: CharityProject["impactMetrics"][number],
  language: Language,
): string {
  return { en: labelEn, ru: labelRu, hi: labelHi }[language] || labelEn;
}
