/*
 * Lets the player join and leave the queue of one mode, and moves on to the match once there is
 * one. The server's bootstrap is the only source for the queue entry and the match: joining and
 * leaving merely invalidate it, and polling and WebSocket events refresh it. A found match
 * replaces this screen, whereas closing it in another way leaves the queue. Failures of actions
 * and of loading share one problem card.
 */
import { useNavigation } from "@react-navigation/native";
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open, prefetchScreens } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useReplace } from "core/navigation/useReplace";
import { useRouteName } from "core/navigation/useRouteName";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useState } from "react";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { matchScreen } from "../matchScreen";
import { getZevoModeConfig, modeTitle } from "../modes";
import { isZevoActiveQueueStatus } from "../records/matchRecords";
import type { ZevoMode } from "../routes";
import { joinZevoQueue, leaveZevoQueue } from "../zevoClient";
import { bootstrapQuery, zevoKeys } from "../zevoQueries";
import { Goals } from "./Goals";
import { Loadout } from "./Loadout";
import { ModeCard } from "./ModeCard";
import { QueueContract } from "./QueueContract";
import { QueueStatus } from "./QueueStatus";

/**
 * In milliseconds, between two reads of the bootstrap while the player waits.
 */
const pollingPause = 3000;

/** Queue in which a player waits for others to join the same mode. */
export default function ZevoQueueScreen({ mode = "duel" }: { mode?: ZevoMode }) {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const replace = useReplace();
  const { addListener } = useWebSocket();
  const topScreen = useRouteName();
  // The store and the pass can be opened from here while the player waits. This screen is then no
  // longer seen, but has to go on polling.
  const isInStore = topScreen === "ZevoStore" || topScreen === "ZevoPass";
  const isSeen = useIsSeen();
  const bootstrap = useRead({
    ...bootstrapQuery(userId, language),
    // The server matches only players who keep polling, also while they visit the store or the pass.
    subscribed: isSeen || isInStore,
    // Decides anew from the latest data. Polling begins once a read returns an active entry for
    // this mode, and ends when the entry is gone or no longer active.
    refetchInterval: ({ state: { data } }) =>
      data?.openQueue.some((entry) => isWaitingFor(entry, mode)) ? pollingPause : false,
  });
  const { data, error, refetch } = bootstrap;
  // Entries and matches of other modes are ignored: a player who waits for "sabha" and opens the
  // "duel" queue sees the button to join.
  const entry = data?.openQueue.find((entry) => isWaitingFor(entry, mode));
  const match = data?.openMatches.find((match) => match.mode === mode);

  const [problem, setProblem] = useState<unknown>();
  // Shared by both actions. Refreshing the bootstrap is what makes the entry appear or disappear,
  // as the screen keeps no copy of it.
  const changes = { invalidates: [zevoKeys.bootstrap(userId)], onFailure: setProblem };
  const join = useAction(() => joinZevoQueue(mode), {
    ...changes,
    // The server may find a match at once, and then there is no need to wait for the next read.
    // Without a match code the player stays here until the effect below sees an open match.
    onSuccess: ({ match }) => match?.code && replace("ZevoLobby", { mode, matchCode: match.code }),
  });
  const leave = useAction(() => leaveZevoQueue(mode), changes);
  const isBusy = join.isRunning || leave.isRunning;
  // A failed action takes precedence over a failed read.
  const failure = problem ?? error;
  // Clears the last failure first. It would otherwise stay on the card after a successful retry,
  // since nothing else resets it.
  const start = (work: () => Promise<unknown>) => {
    setProblem(undefined);
    void work();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: navigates once per match
  useEffect(() => {
    // Depends on the code and not on the match, because reads may return a new object for the same
    // match, which would navigate again. This also leads a player with an already open match
    // straight to it, on the screen that fits its status.
    if (match) replace(matchScreen(match.status), { mode, matchCode: match.code });
  }, [match?.code]);

  // Leaves the queue when the screen closes, even if joining is still running. A REPLACE action means that a match has
  // been found.
  const screen = useNavigation();
  // Running joins count as well, because the server may add the entry before the refreshed
  // bootstrap shows it.
  const isWaiting = entry !== undefined || join.isRunning;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `leave` changes with each render
  useEffect(() => {
    // Without an entry there is nothing to leave, so no listener is added.
    if (!isWaiting) return;
    return screen.addListener("beforeRemove", ({ data: { action } }) => {
      // The event isn't prevented, so the screen closes at once and the request goes on by itself.
      if (action.type !== "REPLACE") void leave.run();
    });
  }, [isWaiting, screen]);

  // Preloads the next screens: on a slow connection their code would arrive after the first question.
  useEffect(() => prefetchScreens("ZevoLobby", "ZevoMatch"), []);

  // WebSocket events report a match earlier than polling does.
  useEffect(
    () =>
      addListener(async ({ type }) => {
        // Other events say nothing about matches and would only cause needless reads.
        if (!type.startsWith("game_")) return;
        // Uses the result of this read, because `data` from the enclosing render is older than the
        // event.
        const { data } = await refetch();
        // Returns from the store or the pass when a match is found.
        if (isInStore && data?.openMatches.some((match) => match.mode === mode)) open("ZevoQueue", { mode });
      }),
    [addListener, isInStore, mode, refetch],
  );

  // The footer button follows the entry: it joins without one and cancels with one. Below, players
  // who have completed the tutorial get the button for the pass, and others, also during loading,
  // the one for the store.
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.queue.title")}
      subtitle={t("portal.zevo.queue.subtitle")}
      headerRight={<ZevoPill tone="gold" label={t(modeTitle(mode))} />}
      footer={
        <ZevoPrimaryButton
          tone={entry ? "night" : "gold"}
          label={t(isBusy ? "common.loading" : entry ? "common.cancel" : "portal.zevo.actions.join")}
          onPress={() => start(entry ? leave.run : join.run)}
        />
      }
    >
      {entry ? <QueueStatus status={entry.status} /> : null}
      <ProblemCard
        problem={failure ? failureText(failure, t, t("common.error")) : undefined}
        onRetry={() => start(refetch)}
      />
      <ModeCard config={getZevoModeConfig(mode)} bootstrap={data} />
      <QueueContract
        config={getZevoModeConfig(mode)}
        isLoading={bootstrap.isFetching && !data}
        queueStatus={entry?.status}
        match={match}
      />
      <Goals bootstrap={data} />
      <Loadout />
      {entry ? null : <QueueStatus />}
      {data?.tutorialState.completed ? (
        <ZevoPrimaryButton
          tone="night"
          label={t("portal.zevo.actions.pass")}
          onPress={() => open("ZevoPass")}
        />
      ) : (
        <ZevoPrimaryButton
          tone="night"
          label={t("portal.zevo.actions.store")}
          onPress={() => open("ZevoStore")}
        />
      )}
    </ZevoScreenLayout>
  );
}

/**
 * Both conditions matter: an entry for the same mode whose status is, for example, "left" neither
 * starts polling nor turns the button into a cancel button.
 */
const isWaitingFor = (entry: { mode: ZevoMode; status: string }, mode: ZevoMode) =>
  entry.mode === mode && isZevoActiveQueueStatus(entry.status);
