import { useQueryClient } from "@tanstack/react-query";
import { failureText } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useState, useSyncExternalStore } from "react";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import { getZevoMatch } from "../zevoClient";
import { forgetMatch, zevoKeys } from "../zevoQueries";
import { MatchSession } from "./MatchSession";
import { serverClock } from "./matchClock";
import type { ZevoConnectionState } from "./matchEvents";

export interface ZevoMatchSession {
  snapshot: ZevoMatchSnapshot | null;
  connectionState: ZevoConnectionState;
  /** What went wrong, for the player to read: in this round, or with the line. */
  problem: string | undefined;
  /** What the player tried and couldn't do. */
  tellProblem: (error: unknown) => void;
  /** Reads the match again, where that has failed. */
  retry: (() => Promise<unknown>) | undefined;
}

const pollingPause = 2500;
/** So much later than it should have come, the news of the next phase is lost. */
const patience = 2000;

/** Follows a match for as long as the screen is open, and hands over to the next screen what is known by then. */
export function useZevoMatchSession(matchCode: string): ZevoMatchSession {
  const { t, language } = useTranslation();
  const { addListener, addOpenListener } = useWebSocket();
  const isSeen = useIsSeen();
  const cache = useQueryClient();
  const userId = useUserId();
  const [problem, setProblem] = useState<{ text: string; round?: number; isUnread?: boolean }>();
  const [session] = useState(() => {
    const read = () => getZevoMatch(matchCode, getTranslation().language);
    const known = cache.getQueryData<ZevoMatchSnapshot>(zevoKeys.match(userId, matchCode, language));
    return new MatchSession(matchCode, read, known);
  });
  const { snapshot, connectionState } = useSyncExternalStore(
    session.subscribe,
    session.getState,
    session.getState,
  );

  const round = snapshot?.currentRound?.id;
  const tellProblem = (error: unknown) =>
    setProblem({ text: failureText(error, t, t("common.error")), round });

  useEffect(() => addListener(session.receive), [addListener, session]);
  useEffect(() => addOpenListener(session.load), [addOpenListener, session]);

  // Without its news a match would stand still.
  useEffect(() => {
    const deadline = Date.parse(snapshot?.nextPhaseAt ?? "");
    if (!deadline) return;
    const timer = setTimeout(session.load, Math.max(deadline + patience - serverClock.now(), pollingPause));
    return () => clearTimeout(timer);
  }, [session, snapshot]);

  // Again at each return, and in another language too: the server then speaks it as well.
  useEffect(() => {
    if (!isSeen) return;
    const { t } = getTranslation(language);
    setProblem(matchCode ? undefined : { text: t("common.error") });
    void session.load().then((error) => {
      if (error) setProblem({ text: failureText(error, t, t("common.error")), isUnread: true });
    });
  }, [isSeen, language, matchCode, session]);

  useEffect(() => {
    if (connectionState !== "fallback_polling") return;
    const timer = setTimeout(session.load, pollingPause);
    return () => clearTimeout(timer);
  }, [connectionState, session]);

  useEffect(() => {
    if (snapshot) cache.setQueryData(zevoKeys.match(userId, matchCode, language), snapshot);
    if (snapshot?.match.status === "finished") forgetMatch(cache, userId, matchCode);
  }, [cache, language, matchCode, snapshot, userId]);

  const isOver = problem?.isUnread ? connectionState === "live" : problem?.round !== round;
  return {
    snapshot,
    connectionState,
    problem: isOver ? undefined : problem?.text,
    tellProblem,
    retry: problem?.isUnread ? session.load : undefined,
  };
}
