import { Refusal } from "./refusal";

/**
 * What a client sent, read field by field. A missing field gives an empty value, one of the wrong type is refused:
 * nothing that a module reads here can be of another type than it says.
 */
export class Input {
  readonly #fields: Record<string, unknown>;

  constructor(...sources: unknown[]) {
    const records = sources.filter((source) => typeof source === "object" && !Array.isArray(source));
    this.#fields = Object.assign(Object.create(null), ...records);
  }

  has(name: string): boolean {
    return this.#fields[name] !== undefined && this.#fields[name] !== null;
  }

  /** Whether the field came at all, if only as null: such a change takes away what was there. */
  wasSent(name: string): boolean {
    return this.#fields[name] !== undefined;
  }

  /** The text as it was sent, "" when there is none. */
  text(name: string, longest = 10_000): string {
    const value = this.#fields[name] ?? "";
    // SQLite would cut the text at a zero character.
    if (typeof value === "string" && value.length <= longest && !value.includes("\0")) return value;
    throw wrong(name);
  }

  /** A short text, or the text of a number: some ids are one, some the other. */
  word(name: string): string {
    return typeof this.#fields[name] === "number" ? String(this.#fields[name]) : this.text(name, 300);
  }

  requiredText(name: string, longest?: number): string {
    const text = this.text(name, longest);
    if (text.trim()) return text;
    throw wrong(name);
  }

  /** The path of a file that was uploaded before. */
  upload(name: string): string {
    const path = this.text(name);
    if (path === "" || /^\/uploads\/[\w-]+\.\w+$/.test(path)) return path;
    throw wrong(name);
  }

  /** One of the given words, the first when nothing was sent. */
  choice<Word extends string>(name: string, words: readonly [Word, ...Word[]]): Word {
    const value = this.#fields[name] ?? words[0];
    if (words.includes(value as Word)) return value as Word;
    throw wrong(name);
  }

  flag(name: string): boolean {
    const value = this.#fields[name] ?? false;
    if (typeof value === "boolean") return value;
    throw wrong(name);
  }

  /** A record that is kept as it is. */
  record(name: string): object {
    const value = this.#fields[name];
    if (typeof value === "object" && value !== null && !Array.isArray(value)) return value;
    throw wrong(name);
  }

  /** Numbers also come as texts, in addresses and multipart fields. */
  number(name: string): number | undefined {
    const value = this.#fields[name] ?? "";
    if (value === "") return undefined;
    const number = typeof value === "string" ? Number(value) : value;
    if (typeof number === "number" && Number.isFinite(number)) return number;
    throw wrong(name);
  }

  requiredNumber(name: string): number {
    const number = this.number(name);
    if (number === undefined) throw wrong(name);
    return number;
  }

  optionalId(name: string): number | undefined {
    const id = this.number(name);
    if (id === undefined || (Number.isInteger(id) && id > 0 && id < 2 ** 31)) return id;
    throw wrong(name);
  }

  id(name: string): number {
    const id = this.optionalId(name);
    if (id === undefined) throw wrong(name);
    return id;
  }

  /** The part of a long list that `page` and `limit` ask for. */
  page(usual = 20, most = 100): { limit: number; offset: number } {
    const limit = Math.min(this.optionalId("limit") ?? usual, most);
    return { limit, offset: ((this.optionalId("page") ?? 1) - 1) * limit };
  }
}

function wrong(field: string): Refusal {
  return new Refusal(400, "The field {field} is missing or wrong", { values: { field } });
}
