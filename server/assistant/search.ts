import { readWords } from "core/words";
import { inAllLanguages, type Passage } from "../core/knowledge";
import { namesIn } from "../core/words";
import { townOf } from "../outside/placeNames";
import { findNamedTown } from "./namedTown";

/** Stop words, and the names by which users address the assistant. */
const stopWords = new Set(
  readWords(`а без бы был была были было быть в вам вас во вот все где да для до есть еще ещё же за и из или им их к как какая какие
  какой когда кто ли меня мне может можно мой мы на над не нет ни но о об он она они от очень по про с со так такое такой там
  то только тут ты у уже хочу чего чем чему что чтобы это этот я расскажи покажи найди подскажи
  будет будут после начать начинать подробно пожалуйста нужен нужна нужно ищу посоветуй привет здравствуйте спасибо
  почему зачем объясни подробнее говорит говорят сказал сказано помощник ассистент
  a about an and any are as at be by can do does for from give has have how i in is it me my of on or please show so some tell
  start begin need want looking after hello hi thanks
  that the their there they this to was we what when where which who why will with would you your find more explain say says said assistant
  एक और का की के को कि कैसे कौन क्या क्यों कब कहाँ जो तो था थी थे ने पर में मुझे मेरा मेरे मैं यह ये या लिए वह वे से है हैं हूँ हो हम आप बताओ
  बताइए चाहिए बारे कहते कहता कहती कहा किसे किस इस उस भी ही समझाइए समझाओ सहायक`),
);

/**
 * Similarity of two words, from 0 to 1. Inflected forms share their beginning: "книга" and "книгами", "read" and
 * "reading". Unrelated words sometimes do too, so "страха" has to be closer to "страхе" than to "странно".
 */
export function getSimilarity(one: string, other: string): number {
  let shared = 0;
  while (shared < one.length && one[shared] === other[shared]) shared++;
  const longest = Math.max(one.length, other.length);
  const rest = longest - shared;
  return rest === 0 || (shared >= 3 && rest <= Math.min(3, shared - 1)) ? shared / longest : 0;
}

/** The keywords of a question: none in "And why?". */
export const findKeywords = (question: string): string[] =>
  [...new Set(readWords(question))].filter((word) => word.length > 1 && !stopWords.has(word));

/** Such questions prefer passages about a date. */
const asksWhen = new Set(readWords("когда when कब"));

/** In characters. Only the beginning of a longer text is read: a pasted chapter must not block the server. */
const longestQuestion = 1000;

export interface Found<Item> {
  passage: Item;
  /** Relevance, from 0 to 1. */
  score: number;
}

type SimilarWords = Map<string, Set<string>>;

const beginningOf = (word: string): string => word.slice(0, 3);

/** The words of a text that begin like one of the search words. A cheap filter before comparing in detail. */
function findSimilar(text: string, words: string[]): SimilarWords {
  const similar: SimilarWords = new Map(words.map((word) => [beginningOf(word), new Set()]));
  for (const word of readWords(text)) similar.get(beginningOf(word))?.add(word);
  return similar;
}

/**
 * Passages that match the question, best first. Rare words weigh more than common ones. If the question names a city,
 * other cities are excluded.
 */
export function search<Item extends Passage>(typed: string, all: Item[], limit: number): Found<Item>[] {
  const question = typed.slice(0, longestQuestion);
  const town = findNamedTown(question);
  const townNames = town ? readWords(namesIn(town).join(" ")) : [];
  const passages = town ? all.filter(({ city }) => !city || townOf(city) === townOf(town)) : all;
  const matter = findKeywords(question);
  const asked =
    matter.length > 0 ? [...matter, ...readWords(question).filter((word) => asksWhen.has(word))] : [];
  const known = passages.map(({ title, text, names = [], city }) => ({
    title: findSimilar([inAllLanguages(title), ...names, ...namesIn(city)].join(" "), asked),
    text: findSimilar(inAllLanguages(text), asked),
  }));
  const hits = asked.map((word) => {
    const speakOf = (similar: SimilarWords) =>
      Math.max(0, ...[...(similar.get(beginningOf(word)) ?? [])].map((other) => getSimilarity(word, other)));
    const places = known.map(({ title, text }) => Math.max(speakOf(title), 0.8 * speakOf(text)));
    const count = places.filter((place) => place > 0).length;
    // A word without any match counts too, and lowers the score of every passage.
    const weight = Math.log(1 + passages.length / (count || 1));
    return { places, weight, isTown: townNames.some((name) => getSimilarity(word, name) > 0) };
  });
  // Being in the right city isn't enough, unless the question asks for nothing else.
  const others = hits.filter(({ isTown }) => !isTown);
  const needed = others.length > 0 ? others : hits;
  const total = hits.reduce((sum, { weight }) => sum + weight, 0) || 1;
  const found = passages
    .map((passage, index) => ({
      passage,
      score: hits.reduce((sum, { places, weight }) => sum + weight * (places[index] ?? 0), 0) / total,
    }))
    .filter((_, index) => needed.some(({ places }) => places[index]))
    .sort((one, other) => other.score - one.score);
  const min = Math.max(0.4, 0.6 * (found[0]?.score ?? 0));
  return found.filter(({ score }) => score >= min).slice(0, limit);
}
