import type { Language } from "../../core/texts";
import { bhakti } from "./bhakti";
import { epics } from "./epics";
import { everyday } from "./everyday";
import { gita } from "./gita";
import { sanskrit } from "./sanskrit";

type Say = [en: string, ru: string, hi: string];

export interface Question {
  slug: string;
  /** By default one option is right; with "ordering", all must be put in order. */
  type?: "ordering";
  category: "shastra_vidya" | "itihasa_gyan" | "bhakti_ras" | "sanskrit_challenge";
  difficulty: "tamas" | "rajas" | "sattva";
  /** One of the demo community's pictures. */
  picture?: string;
  prompt: Say;
  /** The right one first, or all in the right order. Players get them shuffled. */
  options: Say[];
  explanation: Say;
}

export const questions: Question[] = [...gita, ...epics, ...bhakti, ...everyday, ...sanskrit];

/** A daily goal counts these. */
export const isAboutGita = ({ slug }: Question): boolean => slug.startsWith("gita-");

const bySlug = new Map(questions.map((question) => [question.slug, question]));

export function getQuestion(slug: string): Question {
  const question = bySlug.get(slug);
  if (!question) throw new Error(`Unknown question: ${slug}`);
  return question;
}

const places: Record<Language, 0 | 1 | 2> = { en: 0, ru: 1, hi: 2 };
export const read = (words: Say, language: Language): string => words[places[language]];

/**
 * The indexes of the options with these texts, in any language: the player may have switched it since reading the
 * question.
 */
export function findOptions({ options }: Question, texts: string[]): number[] {
  return texts.map((text) => options.findIndex((option) => option.includes(text.trim())));
}

/** `chosen` are indexes in the original order of the options. */
export function isRight({ type, options }: Question, chosen: number[]): boolean {
  const right = type === "ordering" ? options.map((_, place) => place) : [0];
  return right.length === chosen.length && right.every((place, index) => place === chosen[index]);
}

export const describeAnswer = ({ type, options }: Question, language: Language): string =>
  (type === "ordering" ? options : options.slice(0, 1)).map((option) => read(option, language)).join(" → ");
