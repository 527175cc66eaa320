/*
 * Defines the daily and weekly goals and how progress towards each is counted. A goal's count
 * works only on the results passed to it and returns a number on the same scale as its target, so
 * no separate counter has to be stored. Matches creates a result for people who answered at least
 * once, so bots and absent players add nothing.
 */
import type { Words } from "../core/texts";
import type { Mode } from "./modes";

/** A player's result in one match. */
export interface Result {
  mode: Mode;
  isWinner: boolean;
  /** All right answers, and those about the Bhagavad-gita. */
  correct: number;
  gita: number;
  score: number;
  experience: number;
  finishedAt: number;
}

/**
 * The count doesn't check dates: the caller must pass the results of one day if isDaily is set,
 * and of one week otherwise.
 */
interface Goal {
  code: string;
  isDaily: boolean;
  target: number;
  reward: number;
  mode?: Mode;
  title: Words;
  description: Words;
  /** The progress that the matches of the day or week add up to. */
  count: (results: Result[]) => number;
}

export const goals: Goal[] = [
  {
    code: "gita5",
    isDaily: true,
    target: 5,
    reward: 15,
    title: {
      en: "Answer 5 Bhagavad-gita questions",
      ru: "Ответьте на 5 вопросов по Бхагавад-гите",
      hi: "भगवद्गीता के 5 प्रश्नों के उत्तर दें",
    },
    description: {
      en: "Right answers in every mode count.",
      ru: "Считаются верные ответы во всех режимах.",
      hi: "हर मोड के सही उत्तर गिने जाते हैं।",
    },
    count: (results) => results.reduce((sum, { gita }) => sum + gita, 0),
  },
  {
    code: "duel2",
    isDaily: true,
    target: 2,
    reward: 20,
    mode: "dharma_duel",
    title: { en: "Win 2 duels in a row", ru: "Выиграйте 2 дуэли подряд", hi: "लगातार 2 द्वंद्व जीतें" },
    description: {
      en: "A lost duel starts the count anew.",
      ru: "После поражения счёт начинается заново.",
      hi: "हारने पर गिनती फिर से शुरू होती है।",
    },
    // Needs the results from oldest to newest. Matches in other modes neither add to the row nor
    // break it.
    count(results) {
      let [row, longest] = [0, 0];
      for (const { mode, isWinner } of results) {
        if (mode !== "dharma_duel") continue;
        row = isWinner ? row + 1 : 0;
        // Keeping the longest row means that a later defeat doesn't undo the goal: won, lost, won,
        // won, lost gives rows of 1, 0, 1, 2, 0 and a count of 2.
        longest = Math.max(longest, row);
      }
      return longest;
    },
  },
  {
    code: "week7",
    isDaily: false,
    target: 7,
    reward: 40,
    title: { en: "Play 7 matches this week", ru: "Сыграйте 7 матчей за неделю", hi: "इस सप्ताह 7 मैच खेलें" },
    description: {
      en: "Win or lose, each finished match counts.",
      ru: "Считается каждый матч до конца, с победой или без.",
      hi: "जीत हो या हार, पूरा खेला गया हर मैच गिना जाता है।",
    },
    count: (results) => results.length,
  },
  {
    code: "arenas3",
    isDaily: false,
    target: 3,
    reward: 30,
    title: {
      en: "Play in all three modes this week",
      ru: "Сыграйте за неделю во всех трёх режимах",
      hi: "इस सप्ताह तीनों मोड में खेलें",
    },
    description: {
      en: "A duel, a sabha and a survival.",
      ru: "Дуэль, сабха и выживание.",
      hi: "एक द्वंद्व, एक सभा और एक सर्वाइवल।",
    },
    // The set counts each mode once, so two duels and a sabha give 2.
    count: (results) => new Set(results.map(({ mode }) => mode)).size,
  },
];
