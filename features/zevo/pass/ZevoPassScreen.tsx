import { useTranslation } from "core/language/useTranslation";
import Scroll from "lucide-react-native/icons/scroll";
import { GoalBar } from "../GoalBar";
import { IconLine } from "../kit/IconLine";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { useBootstrap } from "../useBootstrap";
import { renderRewardEntries } from "./renderRewardEntries";
import { SeasonCard } from "./SeasonCard";

export default function ZevoPassScreen() {
  const { t, find } = useTranslation();
  const { bootstrap, isLoading, problem, refetch } = useBootstrap();
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.pass.title")}
      subtitle={t("portal.zevo.pass.subtitle")}
    >
      <SeasonCard bootstrap={bootstrap} isLoading={isLoading} />
      <ZevoSectionTitle
        title={t("portal.zevo.pass.freeTrack")}
        subtitle={t("portal.zevo.pass.freeSubtitle")}
      />
      <ZevoCard>
        {renderRewardEntries(bootstrap?.activeSeason?.dailyBonus).map(({ code, value }) => (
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
        {bootstrap?.dailyQuestProgress.slice(0, 2).map((goal) => (
          <GoalBar key={goal.code} title={goal.title} progress={goal} />
        ))}
      </ZevoCard>
      <ProblemCard problem={problem} onRetry={refetch} />
    </ZevoScreenLayout>
  );
}
