import { useEffect, useState } from "react";
import type { ZevoMatchSnapshot, ZevoPhase, ZevoRound } from "../records/matchRecords";

/** How far the server's latest timestamps were ahead of `performance.now()`. */
let leads: number[] = [];

/**
 * The server's time, independent of the device's clock. Based on the timestamp that arrived with the smallest delay,
 * and on `performance.now()`, which changes of the device's clock don't affect. Only the last ten timestamps count,
 * because the server's clock may be set back.
 */
export const serverClock = {
  sync(stamp = ""): void {
    const at = Date.parse(stamp);
    if (at) leads = [at - performance.now(), ...leads].slice(0, 10);
  },
  now: (): number => (leads.length > 0 ? performance.now() + Math.max(...leads) : Date.now()),
};

interface MatchTime {
  phase: ZevoPhase;
  /** End of the phase, undefined if unknown. */
  deadline: number | undefined;
}

/**
 * Returns the phase at a given time. Questions open and close by the server's clock, not when the event arrives: so
 * players with a slow connection have the same time as the others.
 */
export function readMatchTime(snapshot: ZevoMatchSnapshot | null, now: number): MatchTime {
  if (!snapshot) return { phase: "question_open", deadline: undefined };
  const { currentRound: round, currentQuestion, nextPhaseAt } = snapshot;
  const isPast = (at?: string) => parse(at) !== undefined && Number(parse(at)) <= now;
  let { phase } = snapshot;
  if (phase === "round_intro" && currentQuestion && isPast(round?.introEndsAt)) phase = "question_open";
  if (phase === "question_open" && isPast(round?.endsAt)) phase = "answer_locked";
  const next = phase === snapshot.phase ? parse(nextPhaseAt) : undefined;
  return { phase, deadline: next ?? parse(deadlineOf(phase, round)) };
}

function deadlineOf(phase: ZevoPhase, round: ZevoRound | null): string | undefined {
  if (phase === "round_intro") return round?.introEndsAt;
  if (phase === "question_open" || phase === "answer_locked") return round?.endsAt;
  return phase === "round_resolved" ? round?.revealEndsAt : undefined;
}

const parse = (at = ""): number | undefined => Date.parse(at) || undefined;

/** Returns the phase and its remaining seconds. Rerenders only when one of them changes. */
export function useMatchClock(snapshot: ZevoMatchSnapshot | null): { phase: ZevoPhase; seconds: number } {
  const [now, setNow] = useState(serverClock.now);
  const { phase, deadline } = readMatchTime(snapshot, now);

  useEffect(() => {
    if (deadline === undefined) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const time = serverClock.now();
      setNow(time);
      const left = deadline - time;
      if (left > 0) timer = setTimeout(tick, left % 1000 || 1000);
    };
    tick();
    return () => clearTimeout(timer);
  }, [deadline]);

  const left = deadline === undefined ? 0 : deadline - now;
  return { phase, seconds: Math.max(Math.ceil(left / 1000), 0) };
}
