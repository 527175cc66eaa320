import type { Language } from "../core/texts";
import type { Mode } from "./modes";

export const siddhis = ["drishti", "mantra_shield", "vimana", "maya"] as const;
export type Siddhi = (typeof siddhis)[number];

export interface Player {
  /** Below zero for stand-ins. */
  id: number;
  /** Only in sabha. */
  team?: string;
  location: string;
  joinedAt: number;
  /** In which they read the match. */
  language: Language;
  isReady: boolean;
  /** How many mistakes survival still forgives. */
  lives: number;
  score: number;
  /** Right answers, and those of them about the Bhagavad-gita. */
  correct: number;
  gita: number;
  /** Right answers in a row. */
  streak: number;
  /** How long all answers took, for players with the same score. */
  spent: number;
  /** Each with the round in which it worked. */
  siddhis: Partial<Record<Siddhi, number>>;
}

interface Answer {
  /** Places among the question's options. */
  chosen: number[];
  /** When the player touched it, which is earlier than it arrived. */
  at: number;
}

export interface Outcome {
  kind: "correct" | "wrong" | "missed";
  delta: number;
  /** What being quick has brought, and what the rivals' mistakes have. */
  tempo: number;
  momentum: number;
}

export interface Round {
  number: number;
  question: string;
  /** How the question's options are shuffled, the same for everybody. */
  order: number[];
  startedAt: number;
  opensAt: number;
  endsAt: number;
  resolvedAt?: number;
  /** By player. */
  answers: Record<number, Answer>;
  outcomes: Record<number, Outcome>;
}

export type Phase =
  "lobby" | "round_intro" | "question_open" | "answer_locked" | "round_resolved" | "match_finished";

/** All that is known of a match. It is kept as it is, so a match goes on after a restart. */
export interface Match {
  code: string;
  mode: Mode;
  status: "lobby" | "active" | "finished";
  phase: Phase;
  phaseStartedAt: number;
  nextPhaseAt: number | null;
  version: number;
  lobbyStartedAt: number;
  startedAt: number | null;
  finishedAt: number | null;
  winner: number | null;
  players: Player[];
  rounds: Round[];
}

export const isStandIn = ({ id }: Player): boolean => id < 0;
export const isIn = ({ lives }: Player): boolean => lives > 0;
/** Somebody who has answered nothing at all wasn't there. */
export const hasPlayed = ({ rounds }: Match, { id }: Player): boolean =>
  rounds.some(({ answers }) => answers[id]);
export const currentRound = (match: Match): Round | undefined => match.rounds.at(-1);
