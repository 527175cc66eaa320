import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { useState } from "react";
import type { ZevoMatchSnapshot, ZevoPhase, ZevoQuestion } from "../records/matchRecords";
import { serverClock } from "../session/ServerClock";
import { submitZevoAnswer } from "../zevoClient";
import { zevoKeys } from "../zevoQueries";

interface Choice {
  round: number;
  /** One option, or as many as were put in order so far. */
  options: string[];
}

export interface Answering {
  chosen: string[];
  choose: (option: string) => void;
  submit: () => void;
  /** On its way, or there already. */
  isGiven: boolean;
  /** The player only watches. */
  isOut: boolean;
}

/** What the player chooses in a round, and how it gets to the server. Another round begins with nothing chosen. */
export function useAnswer(
  matchCode: string,
  snapshot: ZevoMatchSnapshot | null,
  phase: ZevoPhase,
  onFailure: (error: unknown) => void,
): Answering {
  const userId = useUserId();
  const [choice, setChoice] = useState<Choice>();
  const { currentRound: round, currentQuestion: question } = snapshot ?? {};
  const { answeredUserIds = [], eliminatedUserIds = [] } = snapshot ?? {};
  const chosen = round && choice?.round === round.id ? choice.options : [];
  const isOrdering = question?.type === "ordering";
  const send = useAction(
    (roundNumber: number, options: string[], answeredAt: string) => {
      const answer = isOrdering ? { ordering: options } : { selectedOption: options[0] };
      return submitZevoAnswer(matchCode, roundNumber, answer, answeredAt);
    },
    { invalidates: [zevoKeys.bootstrap(userId)], onFailure },
  );
  const isGiven = send.isRunning || answeredUserIds.includes(userId ?? 0);

  const isOut = eliminatedUserIds.includes(userId ?? 0);

  return {
    chosen,
    isGiven,
    isOut,
    choose(option) {
      if (phase !== "question_open" || isGiven || isOut || !round) return;
      setChoice({ round: round.id, options: isOrdering ? toggle(chosen, option) : [option] });
    },
    submit() {
      if (!matchCode || !round?.number || isGiven || !isComplete(question, chosen)) return;
      void send.run(round.number, chosen, new Date(serverClock.now()).toISOString());
    },
  };
}

const toggle = (options: string[], option: string): string[] =>
  options.includes(option) ? options.filter((other) => other !== option) : [...options, option];

const isComplete = (question: ZevoQuestion | null | undefined, chosen: string[]): boolean =>
  Boolean(question) && chosen.length === (question?.type === "ordering" ? question.options.length : 1);

export const getAnswerPreview = (chosen: string[]): string => chosen.join(" → ");
