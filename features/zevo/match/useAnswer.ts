import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useState } from "react";
import type { ZevoMatchSnapshot, ZevoPhase } from "../records/matchRecords";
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
  /** Whether what is chosen can be sent: an order needs all its parts. */
  isComplete: boolean;
  submit: () => void;
  /** On its way, or there already. */
  isGiven: boolean;
  hasArrived: boolean;
  /** The player only watches. */
  isOut: boolean;
}

/** What the player chooses in a round, and how it gets to the server. Another round begins with nothing chosen. */
export function useAnswer(
  matchCode: string,
  snapshot: ZevoMatchSnapshot | null,
  { phase, seconds }: { phase: ZevoPhase; seconds: number },
  onFailure: (error: unknown) => void,
): Answering {
  const userId = useUserId();
  const [choice, setChoice] = useState<Choice>();
  /** The round of the last answer that has arrived. */
  const [answered, setAnswered] = useState<number>();
  const { currentRound: round, currentQuestion: question } = snapshot ?? {};
  const { answeredUserIds = [], eliminatedUserIds = [] } = snapshot ?? {};
  const picked = round && choice?.round === round.id ? choice.options : [];
  // Drishti takes options away.
  const chosen = picked.filter((option) => question?.options.includes(option));
  const isOrdering = question?.type === "ordering";
  const isComplete = Boolean(question) && chosen.length === (isOrdering ? question?.options.length : 1);
  const send = useAction(
    async (roundNumber: number, options: string[]) => {
      const answer = isOrdering ? { ordering: options } : { selectedOption: options[0] };
      await submitZevoAnswer(matchCode, roundNumber, answer);
      return roundNumber;
    },
    { invalidates: [zevoKeys.bootstrap(userId)], onSuccess: setAnswered, onFailure },
  );
  const hasArrived = round ? answered === round.number || answeredUserIds.includes(userId ?? 0) : false;
  const isGiven = send.isRunning || hasArrived;
  const isOut = eliminatedUserIds.includes(userId ?? 0);
  const submit = () => {
    if (!matchCode || !round?.number || isGiven || isOut || !isComplete) return;
    void send.run(round.number, chosen);
  };

  const isLastSecond = phase === "question_open" && seconds === 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is chosen by then goes out by itself, once
  useEffect(() => {
    if (isLastSecond) submit();
  }, [isLastSecond, choice]);

  return {
    chosen,
    isGiven,
    hasArrived,
    isOut,
    isComplete,
    choose(option) {
      if (phase !== "question_open" || isGiven || isOut || !round) return;
      setChoice({ round: round.id, options: isOrdering ? toggle(chosen, option) : [option] });
    },
    submit,
  };
}

const toggle = (options: string[], option: string): string[] =>
  options.includes(option) ? options.filter((other) => other !== option) : [...options, option];

export const getAnswerPreview = (chosen: string[]): string => chosen.join(" → ");
