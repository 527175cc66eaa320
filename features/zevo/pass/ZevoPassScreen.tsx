/*
 * Lays out the pass screen: the season's card, the rewards of the free track and the player's
 * progress in daily quests. `WithBootstrap` hands the loaded data to the function inside it, so
 * the sections share one bootstrap object, while the title and subtitle don't depend on it.
 */
import { useTranslation } from "core/language/useTranslation";
import Scroll from "lucide-react-native/icons/scroll";
import { GoalBar } from "../GoalBar";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { WithBootstrap } from "../WithBootstrap";
import { renderRewardEntries } from "./renderRewardEntries";
import { SeasonCard } from "./SeasonCard";

export default function ZevoPassScreen() {
  // `find` serves the reward codes, which the server defines: a code without a translation is
  // shown itself, so "x" with the value 3 reads "x: 3". Without a season the list of rewards is
  // empty. Of the quests, the first two appear, in the order received.
  const { t, find } = useTranslation();
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.pass.title")}
      subtitle={t("portal.zevo.pass.subtitle")}
    >
      <WithBootstrap>
        {(bootstrap) => (
          <>
            <SeasonCard bootstrap={bootstrap} />
            <ZevoSectionTitle
              title={t("portal.zevo.pass.freeTrack")}
              subtitle={t("portal.zevo.pass.freeSubtitle")}
            />
            <ZevoCard>
              {renderRewardEntries(bootstrap.activeSeason?.dailyBonus).map(({ code, value }) => (
                <IconLine key={code} icon={Scroll}>
                  {[find(`portal.zevo.passRewards.${code}`) ?? code, value].join(": ")}
                </IconLine>
              ))}
            </ZevoCard>
            <ZevoSectionTitle
              title={t("portal.zevo.results.progressTitle")}
              subtitle={t("portal.zevo.results.progressSubtitle")}
            />
            <ZevoCard>
              {bootstrap.dailyQuestProgress.slice(0, 2).map((goal) => (
                <GoalBar key={goal.code} title={goal.title} progress={goal} />
              ))}
            </ZevoCard>
          </>
        )}
      </WithBootstrap>
    </ZevoScreenLayout>
  );
}
