import type { User } from "core/session/user";
import type { SourceAddress } from "features/chat";
import type { Language } from "./texts";

/** What the assistant can be asked about. */
export const domains = ["library", "market", "services", "ads", "news", "dating"] as const;
export type Domain = (typeof domains)[number];

/** In all languages, or as somebody wrote it. */
type Words = string | Record<Language, string>;

export interface Passage {
  /** Tells it from others of its domain. */
  id: string | number;
  title: Words;
  text: Words;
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

  /** In the order of the domains: of equal finds the first ones are shown. */
  list(reader: User, wanted: readonly Domain[] = domains): (Passage & { domain: Domain })[] {
    return domains
      .filter((domain) => wanted.includes(domain))
      .flatMap((domain) =>
        this.#shelves
          .filter(([name]) => name === domain)
          .flatMap(([, shelf]) => shelf(reader).map((passage) => ({ ...passage, domain }))),
      );
  }
}

export const inLanguage = (words: Words, language: Language): string =>
  typeof words === "string" ? words : words[language];

export const inAllLanguages = (words: Words): string =>
  typeof words === "string" ? words : Object.values(words).join(" ");
