import type { User } from "core/session/user";
import type { SourceAddress } from "features/chat";
import { townOf } from "../outside/placeNames";
import type { Language } from "./texts";

/** The topics that the assistant can search. */
export const domains = [
  "app",
  "library",
  "calendar",
  "cafes",
  "market",
  "services",
  "ads",
  "news",
  "dating",
] as const;
export type Domain = (typeof domains)[number];

/** Dating profiles are only searched when the user asks for them. */
export const defaultDomains = domains.filter((domain) => domain !== "dating");

/**
 * Domains with the community's own content. The rest is written by members: the assistant quotes it and never
 * presents it as its own.
 */
const ownDomains: readonly Domain[] = ["app", "library", "calendar", "news"];
export const isOwn = (domain: Domain): boolean => ownDomains.includes(domain);

/** Translated, or in the language it was written in. */
type Words = string | Record<Language, string>;

export interface Passage {
  /** Unique within its domain. */
  id: string | number;
  title: Words;
  text: Words;
  /** Search terms that aren't displayed. */
  names?: string[];
  /** For what is tied to one city. */
  city?: string;
  /** The type of the record: "verse", "product". */
  kind?: string;
  /** Deep link into the app: "/news/12". */
  url?: SourceAddress;
  /** Parameters that the app needs to open it: book, chapter, verse. */
  metadata?: Record<string, string | number>;
}

/** Returns the passages that this user may read now. Called for each question. */
type PassageSource = (reader: User) => Passage[];

/** What the assistant can search. Each feature registers its source: `knowledge.add("news", () => ...)`. */
export class Knowledge {
  readonly #sources: [Domain, PassageSource][] = [];

  add(domain: Domain, source: PassageSource) {
    this.#sources.push([domain, source]);
  }

  /** Ordered by domain, with the reader's own city first: among equal matches the first ones are shown. */
  list(reader: User, wanted: readonly Domain[] = defaultDomains): (Passage & { domain: Domain })[] {
    const town = townOf(reader.city);
    const isNear = ({ city }: Passage) => town !== "" && townOf(city) === town;
    return domains
      .filter((domain) => wanted.includes(domain))
      .flatMap((domain) => {
        const sources = this.#sources.filter(([name]) => name === domain);
        const passages = sources.flatMap(([, source]) => source(reader));
        return [...passages.filter(isNear), ...passages.filter((passage) => !isNear(passage))].map(
          (passage) => ({
            ...clean(passage, domain),
            domain,
          }),
        );
      });
  }
}

const clean = (passage: Passage, domain: Domain): Passage =>
  isOwn(domain)
    ? passage
    : { ...passage, title: changeWords(passage.title, toPlain), text: changeWords(passage.text, toPlain) };

/**
 * Strips images, links and HTML from members' texts: the app would load and offer them as if they came from the
 * assistant.
 */
const toPlain = (text: string): string =>
  text
    .replace(/!\[[^[\]]*\]\([^()]*\)/g, "")
    .replace(/\[([^[\]]*)\]\([^()]*\)/g, "$1")
    .replace(/<[^<>]*>/g, "")
    .replace(/(?:\b[a-z][a-z\d+.-]{1,20}:\/\/|\bwww\.)\S+/gi, "")
    .trim();

const changeWords = (words: Words, change: (text: string) => string): Words =>
  typeof words === "string" ? change(words) : inEachLanguage((language) => change(words[language]));

export const inEachLanguage = (write: (language: Language) => string): Record<Language, string> => ({
  en: write("en"),
  ru: write("ru"),
  hi: write("hi"),
});

export const inLanguage = (words: Words, language: Language): string =>
  typeof words === "string" ? words : words[language];

export const inAllLanguages = (words: Words): string =>
  typeof words === "string" ? words : Object.values(words).join(" ");
