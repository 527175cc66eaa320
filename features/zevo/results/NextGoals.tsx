/*
 * Merges a few daily and weekly quests into one list and draws a progress bar for each, with the
 * accent colour telling the two kinds apart.
 */
import { useTranslation } from "core/language/useTranslation";
import { GoalBar } from "../GoalBar";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import type { ZevoBootstrap } from "../records/bootstrap";

/** Progress towards the daily and weekly goals after the match. */
export function NextGoals({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const { dailyQuestProgress, weeklyQuestProgress } = bootstrap;
  // Takes at most two daily goals and one weekly goal in the order of the bootstrap, finished or
  // not. Shorter lists simply give fewer bars. The codes serve as React keys across both kinds, so
  // they must differ within the merged list.
  const goals = [
    ...dailyQuestProgress.slice(0, 2).map((goal) => ({ goal, accent: ZEVO_COLORS.lotus })),
    ...weeklyQuestProgress.slice(0, 1).map((goal) => ({ goal, accent: ZEVO_COLORS.emerald })),
  ];
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.results.progressTitle")}
        subtitle={t("portal.zevo.results.progressSubtitle")}
      />
      <ZevoCard tone="night">
        {goals.map(({ goal, accent }) => (
          <GoalBar key={goal.code} title={goal.title} progress={goal} accent={accent} />
        ))}
      </ZevoCard>
    </>
  );
}
