import { readWords } from "core/words";
import { inAllLanguages, type Passage } from "../core/knowledge";
import { namesIn } from "../core/words";
import { townOf } from "../outside/placeNames";
import { findNamedTown } from "./namedTown";

/** Words that stand in most questions, whatever they ask about, and those by which people call the assistant. */
const fillers = new Set(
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
 * How near two words are, from 0 to 1. Endings change from case to case, beginnings don't: "книга" and "книгами", "read"
 * and "reading". Chance gives some words the same beginning too: "страха" is nearer to "страхе" than "странно".
 */
export function getKinship(one: string, other: string): number {
  let shared = 0;
  while (shared < one.length && one[shared] === other[shared]) shared++;
  const longest = Math.max(one.length, other.length);
  const rest = longest - shared;
  return rest === 0 || (shared >= 3 && rest <= Math.min(3, shared - 1)) ? shared / longest : 0;
}

/** The words that say what a question is about: none in "And why?". */
export const readMatter = (question: string): string[] =>
  [...new Set(readWords(question))].filter((word) => word.length > 1 && !fillers.has(word));

/** They tell a day apart from what is only said of it. */
const asksWhen = new Set(readWords("когда when कब"));

/** A question has some dozens. Whoever pastes a whole chapter must not keep everybody else waiting. */
const mostWords = 100;

export interface Found<Item> {
  passage: Item;
  /** How much of the question it speaks of, from 0 to 1. */
  score: number;
}

type Kin = Map<string, Set<string>>;

const beginningOf = (word: string): string => word.slice(0, 3);

/** Those words of a text that can be near to one of the others, by their beginning: few of many thousands. */
function findKin(text: string, words: string[]): Kin {
  const kin: Kin = new Map(words.map((word) => [beginningOf(word), new Set()]));
  for (const word of readWords(text)) kin.get(beginningOf(word))?.add(word);
  return kin;
}

/**
 * The passages that speak of what is asked, the best first. A rare word tells more than one that stands everywhere. Whoever
 * names a city wants nothing from another one.
 */
export function search<Item extends Passage>(question: string, all: Item[], limit: number): Found<Item>[] {
  const town = findNamedTown(question);
  const townNames = town ? readWords(namesIn(town).join(" ")) : [];
  const passages = town ? all.filter(({ city }) => !city || townOf(city) === townOf(town)) : all;
  const matter = readMatter(question).slice(0, mostWords);
  const asked =
    matter.length > 0 ? [...matter, ...readWords(question).filter((word) => asksWhen.has(word))] : [];
  const known = passages.map(({ title, text, names = [], city }) => ({
    title: findKin([inAllLanguages(title), ...names, ...namesIn(city)].join(" "), asked),
    text: findKin(inAllLanguages(text), asked),
  }));
  const hits = asked.map((word) => {
    const speakOf = (kin: Kin) =>
      Math.max(0, ...[...(kin.get(beginningOf(word)) ?? [])].map((other) => getKinship(word, other)));
    const places = known.map(({ title, text }) => Math.max(speakOf(title), 0.8 * speakOf(text)));
    const count = places.filter((place) => place > 0).length;
    // A word that stands nowhere was asked for all the same, and counts against whatever lacks it.
    const weight = Math.log(1 + passages.length / (count || 1));
    return { places, weight, isTown: townNames.some((name) => getKinship(word, name) > 0) };
  });
  // To be in the city isn't enough, unless nothing else is asked.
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
  const least = Math.max(0.4, 0.6 * (found[0]?.score ?? 0));
  return found.filter(({ score }) => score >= least).slice(0, limit);
}
