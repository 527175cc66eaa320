import { readSearch } from "core/words";
import lengths from "../../core/lengths.json";
import type { Part } from "./database";
import { fieldNames } from "./fieldNames";
import { Refusal } from "./refusal";

const deepest = 32;

/**
 * Sanitizes parsed JSON: replaces lone surrogates (half an emoji), which would crash the database driver, and limits
 * the depth.
 */
export function tidy(value: unknown, depth = 0): unknown {
  if (typeof value === "string") return value.toWellFormed();
  if (typeof value !== "object" || value === null) return value;
  if (depth === deepest) throw new Refusal(400, "The server could not read this request");
  if (Array.isArray(value)) return value.map((item) => tidy(item, depth + 1));
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name.toWellFormed(), tidy(field, depth + 1)]),
  );
}

/**
 * Reads and validates a request field by field. A missing field gives an empty value, one of the wrong type is
 * rejected.
 */
export class Input {
  readonly #fields: Record<string, unknown>;

  /** Later sources win: `new Input(stored, body)` reads a partial update. */
  constructor(...sources: unknown[]) {
    const records = sources.filter((source) => typeof source === "object" && !Array.isArray(source));
    this.#fields = Object.assign(Object.create(null), ...records);
  }

  has(name: string): boolean {
    return this.#fields[name] !== undefined && this.#fields[name] !== null;
  }

  /** Also true for null, which clears a stored value. */
  wasSent(name: string): boolean {
    return this.#fields[name] !== undefined;
  }

  /** The text as sent, "" when missing. */
  text(name: string, longest = lengths.text): string {
    const value = this.#fields[name] ?? "";
    // SQLite would truncate the text at a null character.
    if (typeof value !== "string" || value.includes("\0")) throw wrongField(name);
    if (value.length > longest) throw refuse(name, "{field}: at most {longest} characters", { longest });
    return value;
  }

  /** A short text or a number as text, for ids that may be either. */
  word(name: string): string {
    return typeof this.#fields[name] === "number"
      ? String(this.#fields[name])
      : this.text(name, lengths.line);
  }

  /** A search query in the form that `matchesSearch` expects. */
  words(name: string): string {
    return JSON.stringify(readSearch(this.text(name, lengths.line)));
  }

  requiredText(name: string, longest?: number): string {
    const text = this.text(name, longest);
    if (text.trim()) return text;
    throw refuse(name, "Please fill in: {field}");
  }

  /** The path of an uploaded file. */
  upload(name: string): string {
    const path = this.text(name);
    if (path === "" || /^\/uploads\/[\w-]+\.\w+$/.test(path)) return path;
    throw wrongField(name);
  }

  /** One of the allowed values, by default the first. */
  choice<Word extends string>(name: string, words: readonly [Word, ...Word[]]): Word {
    const value = this.#fields[name] ?? words[0];
    if (words.includes(value as Word)) return value as Word;
    throw wrongField(name);
  }

  flag(name: string): boolean {
    const value = this.#fields[name] ?? false;
    if (typeof value === "boolean") return value;
    throw wrongField(name);
  }

  /** An object that is stored as it is. */
  record(name: string): object {
    const value = this.#fields[name];
    if (typeof value === "object" && value !== null && !Array.isArray(value)) return value;
    throw wrongField(name);
  }

  /** Parses a field that contains JSON as text; undefined when missing. */
  json(name: string, longest?: number): unknown {
    const text = this.text(name, longest);
    if (!text.trim()) return undefined;
    try {
      return tidy(JSON.parse(text));
    } catch {
      throw wrongField(name);
    }
  }

  /** A list of objects, each as an `Input`. */
  list(name: string, max = 100): Input[] {
    return this.#items(name, max).map((item) => {
      if (typeof item === "object" && item !== null && !Array.isArray(item)) return new Input(item);
      throw wrongField(name);
    });
  }

  /** A list of texts: tags, image URLs. */
  texts(name: string, max = 100, longest = lengths.line): string[] {
    return this.#items(name, max).map((item) => new Input({ [name]: item }).text(name, longest));
  }

  /** Accepts numbers as text too, as query strings and multipart fields carry them. */
  number(name: string): number | undefined {
    const value = this.#fields[name] ?? "";
    if (value === "") return undefined;
    const number = typeof value === "string" ? Number(value) : value;
    if (typeof number === "number" && Number.isFinite(number)) return number;
    throw wrongField(name);
  }

  requiredNumber(name: string): number {
    const number = this.number(name);
    if (number === undefined) throw refuse(name, "Please fill in: {field}");
    return number;
  }

  /** A price or weight, 0 when missing. */
  amount(name: string): number {
    const amount = this.number(name) ?? 0;
    if (amount >= 0 && amount <= 1e9) return amount;
    throw wrongField(name);
  }

  /** A quantity, 0 when missing. */
  count(name: string): number {
    const count = this.amount(name);
    if (Number.isInteger(count)) return count;
    throw wrongField(name);
  }

  optionalId(name: string): number | undefined {
    const id = this.number(name);
    if (id === undefined || (Number.isInteger(id) && id > 0 && id < 2 ** 31)) return id;
    throw wrongField(name);
  }

  id(name: string): number {
    const id = this.optionalId(name);
    if (id === undefined) throw wrongField(name);
    return id;
  }

  ids(name: string, max = 1000): number[] {
    return this.#items(name, max).map((item) => new Input({ [name]: item }).id(name));
  }

  /** A timestamp from an ISO date. */
  moment(name: string): number | undefined {
    const text = this.text(name, 40);
    const moment = Date.parse(text);
    if (text === "") return undefined;
    if (isOfOurTime(moment)) return moment;
    throw wrongField(name);
  }

  /** A date, "2027-01-05", or "" when missing. Rejects dates that don't exist, such as 31 February. */
  day(name: string): string {
    const day = this.text(name, 40);
    const moment = /^\d{4}-\d\d-\d\d$/.test(day) ? Date.parse(day) : Number.NaN;
    if (day === "" || (isOfOurTime(moment) && new Date(moment).toISOString().startsWith(day))) return day;
    throw wrongField(name);
  }

  /** Reads `page` and `limit`, for `db.page`. */
  page(fallback = 20, max = 100): Part {
    const limit = Math.min(this.optionalId("limit") ?? fallback, max);
    return { limit, offset: ((this.optionalId("page") ?? 1) - 1) * limit };
  }

  #items(name: string, max: number): unknown[] {
    const value = this.#fields[name] ?? [];
    if (Array.isArray(value) && value.length <= max) return value;
    throw wrongField(name);
  }
}

/** Rejects absurd years: code that loops over days would run forever. */
const isOfOurTime = (moment: number): boolean => Date.UTC(1900) <= moment && moment < Date.UTC(2200);

export function wrongField(field: string): Refusal {
  return refuse(field, "Please check this: {field}");
}

/** The message names the field by its label; `field` in the details is for developers. */
function refuse(field: string, text: FieldText, values = {}): Refusal {
  const names = fieldNames[field];
  const details = { fields: { field }, values: { ...values, ...(names && { field: names }) } };
  return new Refusal(400, names ? text : "Something that was sent is missing or wrong", details);
}

type FieldText =
  "Please fill in: {field}" | "Please check this: {field}" | "{field}: at most {longest} characters";
