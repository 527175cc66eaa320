import { findAddress } from "core/files/pictures";
import { readAmount } from "core/language/readAmount";

/** What somebody's changes come to in a record that others may have changed meanwhile (a three-way merge). */
interface Joined<Values> {
  values: Values;
  /** What others have written where own words stand now. */
  replaced: unknown[];
}

/**
 * Each field goes by whoever changed it, and so does each record of a list, which is known by its key. Where both changed
 * the same, the own words stand, but of `counts` both changes do: 5 more for the shelf and 2 sold make 3 more.
 */
export function joinChanges<Values extends object>(
  before: Values,
  own: Values,
  now: Values,
  counts: string[] = [],
): Joined<Values> {
  const replaced: unknown[] = [];
  const values = joinFields(before as Fields, own as Fields, now as Fields, { replaced, counts });
  return { values: values as Values, replaced };
}

type Fields = Record<string, unknown>;

interface Work {
  replaced: unknown[];
  counts: string[];
}

/** Nothing stands for what isn't there yet, or any more. */
function join(before: unknown, own: unknown, now: unknown, work: Work, name = ""): unknown {
  if (isSame(own, before)) return now;
  const isList = isListOfRecords(own) && isListOfRecords(now);
  if (!isList && isAlike(now, before)) return own;
  if (isAlike(own, now)) return now;
  if (isList) return joinLists(isListOfRecords(before) ? before : [], own, now, work);
  if (isSameRecord(own, now)) return joinFields((before ?? {}) as Fields, own, now as Fields, work);
  const sum = work.counts.includes(name) ? addUp(before, own, now) : undefined;
  if (sum === undefined) work.replaced.push(now);
  return sum ?? own;
}

/** Counts are numbers, or texts as somebody types them. */
function addUp(...counts: [before: unknown, own: unknown, now: unknown]): unknown {
  const [before, own, now] = counts.map((count) => readAmount(String(count)));
  if (before === undefined || own === undefined || now === undefined) return undefined;
  const sum = Math.max(0, now + own - before);
  return typeof counts[1] === "string" ? String(sum) : sum;
}

const joinFields = (before: Fields, own: Fields, now: Fields, work: Work): Fields =>
  Object.fromEntries(
    Object.keys({ ...now, ...own }).map((name) => [
      name,
      join(before[name], own[name], now[name], work, name),
    ]),
  );

function joinLists(before: unknown[], own: unknown[], now: unknown[], work: Work): unknown[] {
  const keys = joinOrder(before.map(keyOf), own.map(keyOf), now.map(keyOf));
  const find = (list: unknown[], key: unknown) => list.find((item) => keyOf(item) === key);
  return keys
    .map((key) => join(find(before, key), find(own, key), find(now, key), work))
    .filter((item) => item !== undefined);
}

/** What was moved or added here stands behind the same neighbour there. */
function joinOrder(before: unknown[], own: unknown[], now: unknown[]): unknown[] {
  const unmoved = findUnmoved(before, own);
  const keys = now.filter((key) => unmoved.includes(key) || !own.includes(key));
  for (const [place, key] of own.entries())
    if (!keys.includes(key)) keys.splice(keys.indexOf(own[place - 1]) + 1, 0, key);
  return keys;
}

/**
 * Finds what the server has stored of the last save, field by field. It isn't somebody else's change, and the next ones
 * begin there. A new record of a list takes the key that the server has given it.
 */
export function meetArrived<Values extends object>(
  typed: { before: Values; own: Values },
  sent: Values,
  now: Values,
): { before: Values; own: Values } {
  const [before, own] = [{ ...typed.before } as Fields, { ...typed.own } as Fields];
  for (const [name, value] of Object.entries(sent)) {
    const stands = (now as Fields)[name];
    const lists = [before[name], own[name], value, stands];
    if (lists.every(isListOfRecords)) {
      const [was, typed, sent, now] = lists as [unknown[], unknown[], unknown[], unknown[]];
      const arrived = findArrived(was, sent, now);
      const items = new Map(arrived.map(({ item }) => [keyOf(item), item]));
      own[name] = typed.map((item) => takeKey(item, arrived.find(({ key }) => key === keyOf(item))?.item));
      before[name] = [...new Map([...was.map((item) => [keyOf(item), item] as const), ...items]).values()];
    } else if (isAlike(value, stands)) before[name] = stands;
  }
  return { before: before as Values, own: own as Values };
}

/** The records of a list that are stored as they were sent, with the keys under which they were sent. */
function findArrived(before: unknown[], sent: unknown[], now: unknown[]) {
  const left = new Set(now);
  return sent.flatMap((one) => {
    const key = keyOf(one);
    const item =
      now.find((item) => keyOf(item) === key) ??
      [...left].find((item) => !before.some((old) => keyOf(old) === keyOf(item)) && holds(item, one));
    left.delete(item);
    return item !== undefined && holds(item, one) ? [{ key, item }] : [];
  });
}

/** Whether it is what was sent, with what the server adds. */
const holds = (item: unknown, sent: unknown): boolean =>
  typeof item === "object" && typeof sent === "object"
    ? Object.entries(sent as Fields).every(
        ([name, value]) => name === "key" || isAlike(value, (item as Fields)[name]),
      )
    : isAlike(item, sent);

function takeKey(item: unknown, arrived: unknown): unknown {
  if (typeof item !== "object" || typeof arrived !== "object" || !arrived) return item;
  const { key, id } = arrived as Fields;
  return { ...item, key, ...(id !== undefined && { id }) };
}

/** The most items that still stand in their old order (the longest increasing subsequence). */
function findUnmoved(before: unknown[], own: unknown[]): unknown[] {
  const findLongest = (runs: unknown[][]) =>
    runs.reduce((longest, run) => (run.length >= longest.length ? run : longest), []);
  const runs: unknown[][] = [];
  for (const key of own.filter((one) => before.includes(one))) {
    const earlier = runs.filter((run) => before.indexOf(run.at(-1)) < before.indexOf(key));
    runs.push([...findLongest(earlier), key]);
  }
  return findLongest(runs);
}

/** What tells the items of a list apart. Of hours, say, nothing does: they are one value. */
function keyOf(item: unknown): unknown {
  if (typeof item !== "object" || !item) return item;
  const { key, id, uri, url } = item as Fields;
  return key ?? id ?? findAddress(item) ?? uri ?? url;
}

function isListOfRecords(value: unknown): value is unknown[] {
  if (!Array.isArray(value)) return false;
  const keys = new Set(value.map(keyOf));
  return keys.size === value.length && !keys.has(undefined);
}

const isSameRecord = (own: unknown, now: unknown): own is Fields =>
  typeof own === "object" && !Array.isArray(own) && keyOf(own) !== undefined && keyOf(own) === keyOf(now);

/** A photo that was sent is its address. */
export const isSame = (one: unknown, other: unknown): boolean => tell(one) === tell(other);

const tell = (value: unknown) => JSON.stringify(value, (_, part) => findAddress(part) ?? part);

/** The same, as the server gives it back: photos by their address, under new keys, words and amounts without blanks. */
export const isAlike = (one: unknown, other: unknown): boolean => tellWords(one) === tellWords(other);

const tellWords = (value: unknown): string | undefined =>
  JSON.stringify(value, (name, part) => {
    if (name === "key") return undefined;
    if (typeof part === "string") return String(readAmount(part) ?? part.trim());
    return findAddress(part) ?? part;
  });

/** Keys for records that the server numbers anew at each save: their names, the second "Delhi" as "Delhi 2". */
export function keyByName<Item>(items: Item[], nameOf: (item: Item) => string): (Item & { key: string })[] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const name = nameOf(item);
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return { ...item, key: count > 1 ? `${name} ${count}` : name };
  });
}
