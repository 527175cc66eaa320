/*
 * Shows at most two goals with their progress, the first daily and the first weekly one, under a
 * section title. If there are neither, the card holds a hint instead.
 */
import { useTranslation } from "core/language/useTranslation";
import { GoalBar } from "../GoalBar";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";

/** The next goals, whose rewards can be spent in the store. */
export function Progression({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const { dailyQuestProgress, weeklyQuestProgress } = bootstrap;
  // `slice` gives an empty list where `[0]` would give undefined, so a missing goal leaves no gap.
  // With no daily goals, the weekly one stands alone.
  const goals = [...dailyQuestProgress.slice(0, 1), ...weeklyQuestProgress.slice(0, 1)];
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.store.progressTitle")}
        subtitle={t("portal.zevo.store.progressSubtitle")}
      />
      <ZevoCard>
        {goals.length === 0 ? <ZevoText quiet>{t("portal.zevo.store.progressEmpty")}</ZevoText> : null}
        {goals.map((goal) => (
          <GoalBar key={goal.code} title={goal.title} progress={goal} />
        ))}
      </ZevoCard>
    </>
  );
}
