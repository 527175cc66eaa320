/*
 * Lists the player's quests as goal bars in one card, or a short text if there are none. The
 * quests and their progress come in separate lists of the bootstrap data and are joined here by
 * `code`.
 */
import { useTranslation } from "core/language/useTranslation";
import { GoalBar } from "../GoalBar";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";

export function DailyGoals({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const { quests, dailyQuestProgress, weeklyQuestProgress } = bootstrap;
  // One list is enough for the search below, which takes the first match, so daily progress wins
  // if a code is in both. A quest without an entry gets undefined, which `GoalBar` shows as an
  // empty bar without a count.
  const progress = [...dailyQuestProgress, ...weeklyQuestProgress];
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.home.dailyTitle")}
        subtitle={t("portal.zevo.home.dailySubtitle")}
      />
      <ZevoCard tone="night" style={{ gap: 18 }}>
        {quests.length === 0 ? <ZevoText quiet>{t("portal.zevo.home.dailyEmpty")}</ZevoText> : null}
        {quests.map(({ code, title, description, rewardBonus }) => (
          <GoalBar
            key={code}
            title={title}
            detail={description}
            reward={t("portal.zevo.home.questReward", { amount: rewardBonus })}
            progress={progress.find((goal) => goal.code === code)}
          />
        ))}
      </ZevoCard>
    </>
  );
}
