import type { Language } from "../core/texts";
import type { Mode } from "./modes";

export const siddhis = ["drishti", "mantra_shield", "vimana", "maya"] as const;
export type Siddhi = (typeof siddhis)[number];

export interface Player {
  /** Negative for bots. */
  id: number;
  /** Only in the mode "sabha". */
  team?: string;
  location: string;
  joinedAt: number;
  /** The language in which the player reads the match. */
  language: Language;
  isReady: boolean;
  /** Mistakes left in the survival mode. */
  lives: number;
  score: number;
  /** All right answers, and those about the Bhagavad-gita. */
  correct: number;
  gita: number;
  /** Consecutive right answers. */
  streak: number;
  /** Total answering time, which breaks ties. */
  spent: number;
  /** The siddhis (power-ups) used, each with its round. */
  siddhis: Partial<Record<Siddhi, number>>;
}

interface Answer {
  /** Indexes of the question's options. */
  chosen: number[];
  /** When the player tapped, which is earlier than the request arrived. */
  at: number;
}

export interface Outcome {
  kind: "correct" | "wrong" | "missed";
  delta: number;
  /** Bonus points for speed, and for the opponents' mistakes. */
  tempo: number;
  momentum: number;
}

export interface Round {
  number: number;
  question: string;
  /** The shuffled order of the question's options, the same for all players. */
  order: number[];
  startedAt: number;
  opensAt: number;
  endsAt: number;
  resolvedAt?: number;
  /** By player id. */
  answers: Record<number, Answer>;
  outcomes: Record<number, Outcome>;
}

export type Phase =
  "lobby" | "round_intro" | "question_open" | "answer_locked" | "round_resolved" | "match_finished";

/** The state of a match, stored as JSON, so that matches survive a restart. */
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

export const isBot = ({ id }: Player): boolean => id < 0;
export const isIn = ({ lives }: Player): boolean => lives > 0;
/** A player without any answer counts as absent. */
export const hasPlayed = ({ rounds }: Match, { id }: Player): boolean =>
  rounds.some(({ answers }) => answers[id]);
export const currentRound = (match: Match): Round | undefined => match.rounds.at(-1);
