import type { User } from "core/session/user";
import type { SourceAddress } from "features/chat";
import { townOf } from "../outside/placeNames";
import type { Language } from "./texts";

/** What the assistant can be asked about. */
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

/** People are found where somebody asks for people. */
export const usualDomains = domains.filter((domain) => domain !== "dating");

/** What speaks for the community. All else is the word of a member: it is quoted, and never the assistant's own. */
const ownDomains: readonly Domain[] = ["app", "library", "calendar", "news"];
export const isOwn = (domain: Domain): boolean => ownDomains.includes(domain);

/** In all languages, or as somebody wrote it. */
type Words = string | Record<Language, string>;

export interface Passage {
  /** Tells it from others of its domain. */
  id: string | number;
  title: Words;
  text: Words;
  /** What else people call it. It finds the passage, and isn't shown. */
  names?: string[];
  /** Where it is, for what is in one place alone. */
  city?: string;
  /** What it is: "verse", "product". */
  kind?: string;
  /** Where the app shows it: "/news/12". */
  url?: SourceAddress;
  /** More that the app needs to open it: the book, chapter and verse. */
  metadata?: Record<string, string | number>;
}

/** Asked anew for each question: what this person may see now. */
type Shelf = (reader: User) => Passage[];

/** What the community knows. Every feature adds its own: `knowledge.add("news", () => ...)`. */
export class Knowledge {
  readonly #shelves: [Domain, Shelf][] = [];

  add(domain: Domain, shelf: Shelf) {
    this.#shelves.push([domain, shelf]);
  }

  /** In the order of the domains, and what is in the reader's city first: of equal finds the first ones are shown. */
  list(reader: User, wanted: readonly Domain[] = usualDomains): (Passage & { domain: Domain })[] {
    const town = townOf(reader.city);
    const isNear = ({ city }: Passage) => town !== "" && townOf(city) === town;
    return domains
      .filter((domain) => wanted.includes(domain))
      .flatMap((domain) => {
        const shelves = this.#shelves.filter(([name]) => name === domain);
        const passages = shelves.flatMap(([, shelf]) => shelf(reader));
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

/** A stranger's pictures would be loaded, and their links pressed, as if the assistant had offered them. */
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
