/*
 * Combines two independent reads, the match and the player's bootstrap, and shows each part as
 * soon as its data is there. Victory is always rendered and handles a missing snapshot itself,
 * while ModeLine waits for a finished match, and the rank, reward and goals wait for the
 * bootstrap. Both reads share one problem card and one retry.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import Trophy from "lucide-react-native/icons/trophy";
import { ZEVO_COLORS } from "../kit/colors";
import { IconLine } from "../kit/IconLine";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { RewardCard } from "../RewardCard";
import type { MatchParams } from "../routes";
import { useBootstrap } from "../useBootstrap";
import { matchQuery } from "../zevoQueries";
import { ModeLine } from "./ModeLine";
import { NextGoals } from "./NextGoals";
import { Victory } from "./Victory";

/** Results of a match, with a button for the next one. */
export default function ZevoResultsScreen({ mode, matchCode }: MatchParams) {
  const { t, language } = useTranslation();
  const replace = useReplace();
  // The query depends on the user and the language as well as the match, as the snapshot contains
  // localized texts.
  const match = useRead(matchQuery(useUserId(), matchCode, language));
  const { bootstrap, problem, refetch } = useBootstrap();
  // The cached snapshot can be older than the end of the match.
  const snapshot = match.data?.match.status === "finished" ? match.data : undefined;
  // An error of the match takes precedence over a problem with the bootstrap, and retrying reloads
  // both at once. The card is placed above the result if there is no finished snapshot, and
  // otherwise near the end, where it doesn't push the result down.
  const failure = (
    <ProblemCard
      problem={match.error ? failureText(match.error, t, t("common.error")) : problem}
      onRetry={() => Promise.all([match.refetch(), refetch()])}
    />
  );
  // Replaying prefers the mode recommended by the bootstrap and falls back to the one just played.
  // Victory gets isFetching, so while an unfinished cached match is being reloaded it shows that
  // it is waiting instead of dashes.
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.results.title")}
      subtitle={t("portal.zevo.results.subtitle")}
      footer={
        <ZevoPrimaryButton
          label={t("portal.zevo.actions.replay")}
          onPress={() => replace("ZevoQueue", { mode: bootstrap?.recommendedMode ?? mode })}
        />
      }
    >
      {snapshot ? null : failure}
      <Victory
        mode={mode}
        snapshot={snapshot}
        streak={bootstrap?.activeStreak}
        isLoading={match.isFetching}
      />
      {bootstrap ? (
        <ZevoCard>
          <IconLine icon={Trophy} title={t("portal.zevo.results.rankProgress")} />
          <ZevoProgressBar
            label={t("portal.zevo.results.rankProgress")}
            progress={bootstrap.profile?.nextRankProgress ?? 0}
            accent={ZEVO_COLORS.lotus}
          />
        </ZevoCard>
      ) : null}
      {snapshot ? <ModeLine mode={mode} scoreboard={snapshot.scoreboard} /> : null}
      {bootstrap ? (
        <>
          <RewardCard title={t("portal.zevo.results.recentRewardTitle")} bootstrap={bootstrap} />
          <NextGoals bootstrap={bootstrap} />
        </>
      ) : null}
      {snapshot ? failure : null}
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.backHome")}
        onPress={() => open("ZevoDezadaZeDuzadHome")}
      />
    </ZevoScreenLayout>
  );
}
