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
  /** Error message of the current round or of the connection. */
  problem: string | undefined;
  /** Shows the error of a failed action. */
  tellProblem: (error: unknown) => void;
  /** Loads the match again. Undefined unless loading it has failed. */
  retry: (() => Promise<unknown>) | undefined;
}

const pollingPause = 2500;
/** Time in milliseconds after which an expected event counts as lost. */
const timeout = 2000;

/** Subscribes to a match while the screen is open, and caches its state for the next screen. */
export function useZevoMatchSession(matchCode: string): ZevoMatchSession {
  const { t, language } = useTranslation();
  const { addListener, addOpenListener } = useWebSocket();
  const isSeen = useIsSeen();
  const cache = useQueryClient();
  const userId = useUserId();
  const [problem, setProblem] = useState<{ text: string; round?: number; isLoadFailure?: boolean }>();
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

  // Reloads the match if the event for the next phase is missing.
  useEffect(() => {
    const deadline = Date.parse(snapshot?.nextPhaseAt ?? "");
    if (!deadline) return;
    const timer = setTimeout(session.load, Math.max(deadline + timeout - serverClock.now(), pollingPause));
    return () => clearTimeout(timer);
  }, [session, snapshot]);

  // Reloads at each visit, and in the new language when that changes.
  useEffect(() => {
    if (!isSeen) return;
    const { t } = getTranslation(language);
    setProblem(matchCode ? undefined : { text: t("common.error") });
    void session.load().then((error) => {
      if (error) setProblem({ text: failureText(error, t, t("common.error")), isLoadFailure: true });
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

  const isProblemOver = problem?.isLoadFailure ? connectionState === "live" : problem?.round !== round;
  return {
    snapshot,
    connectionState,
    problem: isProblemOver ? undefined : problem?.text,
    tellProblem,
    retry: problem?.isLoadFailure ? session.load : undefined,
  };
}
