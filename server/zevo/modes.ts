import type { Input } from "../core/input";
import type { Words } from "../core/texts";

export type Mode = "dharma_duel" | "sabha" | "survival_in_samsara";
export const modes = ["dharma_duel", "sabha", "survival_in_samsara"] as const satisfies Mode[];

interface ModeRules {
  name: Words;
  players: number;
  /** Minimum number of players; bots fill the empty places. */
  fewest: number;
  rounds: number;
  reward: number;
  /** How long to wait for other players, in ms. */
  wait: number;
  answerTime: number;
}

export const rules: Record<Mode, ModeRules> = {
  dharma_duel: {
    name: { en: "Dharma Duel", ru: "Дуэль дхармы", hi: "धर्म द्वंद्व" },
    players: 2,
    fewest: 2,
    rounds: 3,
    reward: 10,
    wait: 14_000,
    answerTime: 20_000,
  },
  sabha: {
    name: { en: "Sabha", ru: "Сабха", hi: "सभा" },
    players: 4,
    fewest: 4,
    rounds: 3,
    reward: 18,
    wait: 22_000,
    // Ten of the 30 seconds are for discussion.
    answerTime: 30_000,
  },
  survival_in_samsara: {
    name: { en: "Survival in Samsara", ru: "Выживание в самсаре", hi: "संसार सर्वाइवल" },
    players: 10,
    fewest: 5,
    rounds: 10,
    reward: 25,
    wait: 28_000,
    answerTime: 15_000,
  },
};

export const readMode = (input: Input): Mode => input.choice("mode", modes);
