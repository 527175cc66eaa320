import { findAddress } from "core/files/pictures";
import { readAmount } from "core/language/readAmount";

/** Identifies an item of a list. Undefined for plain values, such as opening hours. */
export function keyOf(item: unknown): unknown {
  if (typeof item !== "object" || !item) return item;
  const { key, id, uri, url } = item as Record<string, unknown>;
  return key ?? id ?? findAddress(item) ?? uri ?? url;
}

export function isListOfRecords(value: unknown): value is unknown[] {
  if (!Array.isArray(value)) return false;
  const keys = new Set(value.map(keyOf));
  return keys.size === value.length && !keys.has(undefined);
}

export const isSameRecord = (one: unknown, other: unknown): one is Record<string, unknown> =>
  typeof one === "object" && !Array.isArray(one) && keyOf(one) !== undefined && keyOf(one) === keyOf(other);

/** Compares by value. An uploaded photo equals its URL. */
export const isSame = (one: unknown, other: unknown): boolean => serialize(one) === serialize(other);

const serialize = (value: unknown) => JSON.stringify(value, (_, part) => findAddress(part) ?? part);

/** Like `isSame`, but ignores what the server changes when storing: new keys, trimmed texts, formatted amounts. */
export const isAlike = (one: unknown, other: unknown): boolean => tellWords(one) === tellWords(other);

const tellWords = (value: unknown): string | undefined =>
  JSON.stringify(value, (name, part) => {
    if (name === "key") return undefined;
    if (typeof part === "string") return String(readAmount(part) ?? part.trim());
    return findAddress(part) ?? part;
  });

let lastKey = 0;

/** The key of a new row in a form, until the server has given it an id. */
export const newKey = () => `new ${++lastKey}`;

/** Derives keys for records whose ids change with each save: their names, the second "Delhi" as "Delhi 2". */
export function keyByName<Item>(items: Item[], nameOf: (item: Item) => string): (Item & { key: string })[] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const name = nameOf(item);
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return { ...item, key: count > 1 ? `${name} ${count}` : name };
  });
}
