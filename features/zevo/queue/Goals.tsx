/*
 * Shows a short selection of the player's quest goals and the newest reward on the queue screen,
 * all taken from the bootstrap.
 */
import { useTranslation } from "core/language/useTranslation";
import Sparkles from "lucide-react-native/icons/sparkles";
import { GoalBar } from "../GoalBar";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";
import { useReward } from "../useReward";

/** Goals to which the next match contributes, and the latest reward. */
export function Goals({ bootstrap }: { bootstrap: ZevoBootstrap | undefined }) {
  const { t } = useTranslation();
  const describe = useReward();
  // Before the bootstrap has loaded, the three lists default to empty ones, so the card shows its
  // empty text instead of failing.
  const { dailyQuestProgress = [], weeklyQuestProgress = [], recentRewards = [] } = bootstrap ?? {};
  // At most two daily goals and one weekly goal: five daily and three weekly ones give three bars,
  // no daily and three weekly ones give a single bar.
  const goals = [...dailyQuestProgress.slice(0, 2), ...weeklyQuestProgress.slice(0, 1)];
  // Rewards are sorted newest first, so the first is the latest. It is undefined if there are
  // none, and the line is left out.
  const [reward] = recentRewards;
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.queue.progressTitle")}
        subtitle={t("portal.zevo.queue.progressSubtitle")}
      />
      <ZevoCard>
        {goals.length === 0 && <ZevoText quiet>{t("portal.zevo.queue.progressEmpty")}</ZevoText>}
        {goals.map((goal) => (
          <GoalBar key={goal.code} title={goal.title} progress={goal} />
        ))}
        {reward ? (
          <IconLine icon={Sparkles}>
            {t("portal.zevo.queue.latestRewardLine", {
              reward: reward.title,
              ...describe(reward),
            })}
          </IconLine>
        ) : null}
      </ZevoCard>
    </>
  );
}
