import { getDefaults, Lexer, type Token, Tokenizer, type Tokens, type TokensList } from "marked";

/** Parses Markdown. Returns undefined if the text should be shown as typed. */
export function readMarkdown(text: string): Token[] | undefined {
  try {
    return new Reader().lex(text);
  } catch {
    return undefined;
  }
}

/**
 * Limits that no real message reaches. Without them hostile texts take seconds to parse and draw, or overflow the
 * stack.
 */
const deepest = 16;
const maxWork = 1500;

class Reader extends Lexer {
  private depth = 0;
  private work = 0;

  constructor() {
    super({ ...getDefaults(), tokenizer: new Marks((work) => this.count(work)) });
  }

  private count(work: number): void {
    this.work += work;
    if (this.work > maxWork) throw new RangeError("Too many pieces");
  }

  override blockTokens(...given: Parameters<Lexer["blockTokens"]>): TokensList {
    return this.enter(() => super.blockTokens(...given) as TokensList);
  }

  override inlineTokens(...given: Parameters<Lexer["inlineTokens"]>) {
    return this.enter(() => super.inlineTokens(...given));
  }

  private enter<Result>(read: () => Result): Result {
    this.count(1);
    if (this.depth === deepest) throw new RangeError("Too deep");
    this.depth += 1;
    const result = read();
    this.depth -= 1;
    return result;
  }
}

const letters = /[\p{L}\p{M}\p{N}]/u;

/** Ignores marks that people type without thinking of Markdown, so that no word or number gets lost. */
class Marks extends Tokenizer {
  constructor(private readonly count: (work: number) => void) {
    super();
  }

  /** "[ok]: yes" is an answer, not a link definition. */
  override def() {
    return undefined;
  }

  /** "5*6*7" is a product, not emphasis. */
  override emStrong(text: string, masked: string, before = "") {
    return this.readAround(text, masked, before, () => super.emStrong(text, masked, before));
  }

  override del(text: string, masked: string, before = "") {
    return this.readAround(text, masked, before, () => super.del(text, masked, before));
  }

  /** Rejects a table with cells beyond the last column, which would be dropped. */
  override table(text: string) {
    const table = super.table(text);
    if (!table) return undefined;
    const cells = [table.header, ...table.rows].flat().map((cell) => cell.text);
    return keepLetters(cells.join("")) === keepLetters(table.raw) ? table : undefined;
  }

  /** "[5](6)" isn't a link. */
  override link(text: string) {
    const link = super.link(text);
    return link && !link.title && isAddress.test(link.href) ? link : undefined;
  }

  private readAround<Mark extends Tokens.Generic>(
    text: string,
    masked: string,
    before: string,
    read: () => Mark | undefined,
  ): Mark | undefined {
    if (!/^[*_~]/.test(text) || letters.test(before)) return undefined;
    this.count(1 + masked.length / 1000); // it may scan the whole rest
    const mark = read();
    return mark && letters.test(text.charAt(mark.raw.length)) ? undefined : mark;
  }
}

const isAddress = /^(?:[a-z][a-z\d+.-]*:|\/|www\.)/i;

const keepLetters = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, "");
