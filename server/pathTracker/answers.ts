/*
 * Chooses ready-made sentences in the user's language for replies about a step and for the summary
 * of a week. `answer` takes them from the practice itself or from tables keyed by its kind and by
 * mood, `farewells` closes a reflection, and `sumUp` judges a week by two counts. Nothing here
 * reads or writes stored days, so callers pass in the whole situation, including how many
 * alternatives were given before.
 */
import type { Language, Words } from "../core/texts";
import { practices } from "./practices/choosePractice";
import { comfort, kinds, type Minutes, type Mood, type Practice } from "./practices/practice";

/**
 * Input is checked against this list and `Feeling` is derived from it, so a new entry also needs a
 * farewell before the code compiles.
 */
export const feelings = ["better", "same", "heavy"] as const;
export type Feeling = (typeof feelings)[number];

/** Kept short, because the app shows it for less than a second. */
export const farewells: Record<Feeling, Words> = {
  better: { en: "Wonderful! See you tomorrow.", ru: "Прекрасно! До завтра.", hi: "बहुत सुंदर! कल मिलते हैं।" },
  same: {
    en: "You were here. That counts.",
    ru: "Вы были здесь. Это важно.",
    hi: "आप यहाँ आए। यही मायने रखता है।",
  },
  heavy: { en: "Be gentle with yourself today.", ru: "Берегите себя сегодня.", hi: "आज अपना खयाल रखिए।" },
};

export const requests = ["explain", "simplify", "alternative", "deepen", "support"] as const;

interface Question {
  request: (typeof requests)[number];
  practice: Practice;
  minutes: Minutes;
  mood: Mood;
  /** How often the user has asked for another practice. */
  turn: number;
  language: Language;
}

export function answer({ request, practice, minutes, mood, turn, language }: Question): string {
  const { why, further } = kinds[practice.kind];
  switch (request) {
    case "explain":
      return why[language];
    case "deepen":
      return further[language];
    case "support":
      return comfort[mood][language];
    case "simplify": {
      // Index 0 holds the title, so this skips it and takes the first instruction.
      const [, first] = practice[language];
      return `${first}\n\n${enough[language]}`;
    }
    case "alternative": {
      // The order of the list is kept, so with four practices of this length, turns 0, 1 and 2
      // show the other three and turn 3 starts over. There must be at least two of each length,
      // since a remainder by zero gives no valid index. The stored step stays the same.
      const others = practices[minutes].filter(({ name }) => name !== practice.name);
      const [title, ...instructions] = (others[turn % others.length] as Practice)[language];
      return [title, "", ...instructions.map((text, index) => `${index + 1}. ${text}`)].join("\n");
    }
  }
}

const enough: Words = {
  en: "Do only this much, as long as it feels good. It is a whole step too.",
  ru: "Сделайте только это, пока вам хорошо. Это тоже целый шаг.",
  hi: "बस इतना ही कीजिए, जब तक अच्छा लगे। यह भी एक पूरा कदम है।",
};

/** Summarises a week in one encouraging sentence. */
export function sumUp(completed: number, days: number): Words {
  // Checked first, so that a week without any days, 0 of 0, is greeted as a beginning and not
  // praised as a whole one.
  if (completed === 0) return beginnings;
  if (completed < days) return partWeeks;
  // Here no day was missed: 2 of 2 gives `firstSteps`, 3 of 3 `wholeWeeks`.
  return days < 3 ? firstSteps : wholeWeeks;
}

const beginnings: Words = {
  en: "Every path begins with one small step, and today is a good day for it.",
  ru: "Любой путь начинается с одного маленького шага, и сегодня для него хороший день.",
  hi: "हर राह एक छोटे कदम से शुरू होती है, और आज उसके लिए अच्छा दिन है।",
};
const firstSteps: Words = {
  en: "You have set out, and that was the hardest part. The path will be here tomorrow too.",
  ru: "Вы отправились в путь, а это самое трудное. Завтра он снова будет ждать вас.",
  hi: "आप राह पर निकल पड़े हैं, और यही सबसे कठिन था। कल भी यह पथ आपकी राह देखेगा।",
};
const partWeeks: Words = {
  en: "Each of these steps has left a trace. The days between them were a rest, not a failure.",
  ru: "Каждый из этих шагов оставил след. Дни между ними были отдыхом, а не неудачей.",
  hi: "इनमें से हर कदम ने अपनी छाप छोड़ी है। बीच के दिन विश्राम थे, असफलता नहीं।",
};
const wholeWeeks: Words = {
  en: "Not a day without its step! Such quiet faithfulness changes a life.",
  ru: "Ни дня без шага! Такая тихая верность меняет жизнь.",
  hi: "कोई दिन बिना कदम के नहीं! ऐसी शांत निष्ठा जीवन बदल देती है।",
};
