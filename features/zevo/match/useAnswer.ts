import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useState } from "react";
import type { ZevoMatchSnapshot, ZevoPhase } from "../records/matchRecords";
import { submitZevoAnswer } from "../zevoClient";
import { zevoKeys } from "../zevoQueries";

interface Choice {
  round: number;
  /** The selected option, or for ordering questions all options selected so far. */
  options: string[];
}

export interface Answering {
  chosen: string[];
  choose: (option: string) => void;
  /** Whether the answer can be submitted: ordering questions need all options. */
  isComplete: boolean;
  submit: () => void;
  /** Whether the answer has been submitted; the request may still be running. */
  isGiven: boolean;
  hasArrived: boolean;
  /** Whether the player has been eliminated and only watches. */
  isOut: boolean;
}

/** The player's answer in the current round, and its submission. Resets with each round. */
export function useAnswer(
  matchCode: string,
  snapshot: ZevoMatchSnapshot | null,
  { phase, seconds }: { phase: ZevoPhase; seconds: number },
  onFailure: (error: unknown) => void,
): Answering {
  const userId = useUserId();
  const [choice, setChoice] = useState<Choice>();
  /** Number of the last round whose answer the server has confirmed. */
  const [answered, setAnswered] = useState<number>();
  const { currentRound: round, currentQuestion: question } = snapshot ?? {};
  const { answeredUserIds = [], eliminatedUserIds = [] } = snapshot ?? {};
  const picked = round && choice?.round === round.id ? choice.options : [];
  // The siddhi drishti removes wrong options.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: submits the selected answer once, in the last second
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
