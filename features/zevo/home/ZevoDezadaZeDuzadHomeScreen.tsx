import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { RewardCard } from "../RewardCard";
import { useBootstrap } from "../useBootstrap";
import { DailyGoals } from "./DailyGoals";
import { ExitButton } from "./ExitButton";
import { FirstMatch } from "./FirstMatch";
import { findWay } from "./findWay";
import { Journey } from "./Journey";
import { Modes } from "./Modes";
import { PlayNow } from "./PlayNow";
import { Standing } from "./Standing";

/** Where the game begins each day. The next match is one press away, wherever one has scrolled. */
export default function ZevoDezadaZeDuzadHomeScreen() {
  const { t } = useTranslation();
  const { bootstrap, isLoading, problem, refetch } = useBootstrap();
  const way = findWay(bootstrap);
  const isNew = !isLoading && !bootstrap?.tutorialState.completed;
  const failure = <ProblemCard problem={problem} onRetry={refetch} />;
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.home.title")}
      subtitle={t("portal.zevo.home.subtitle")}
      showBack={false}
      headerRight={<ExitButton />}
      footer={<ZevoPrimaryButton label={t(way.label)} onPress={way.go} />}
    >
      {bootstrap || !problem ? <Standing bootstrap={bootstrap} isLoading={isLoading} /> : failure}
      <PlayNow bootstrap={bootstrap} isNew={isNew} />
      {isNew ? <FirstMatch /> : null}
      <RewardCard title={t("portal.zevo.home.latestRewardTitle")} bootstrap={bootstrap} />
      <Journey bootstrap={bootstrap} />
      <Modes bootstrap={bootstrap} />
      <DailyGoals bootstrap={bootstrap} isLoading={isLoading} />
      {bootstrap ? failure : null}
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.profile")}
        onPress={() => open("ZevoProfile")}
      />
      <ZevoPrimaryButton label={t("portal.zevo.actions.store")} onPress={() => open("ZevoStore")} />
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.pass")}
        onPress={() => open("ZevoPass")}
      />
    </ZevoScreenLayout>
  );
}
