import { readWholeNumber } from "core/language/readWholeNumber";
import { isAlike, isListOfRecords, isSame, isSameRecord, keyOf } from "./sameRecords";

/** Result of a three-way merge of this user's changes with those of others. */
interface Joined<Values> {
  values: Values;
  /** Values of other users that this user's changes overwrite. */
  replaced: unknown[];
}

/**
 * Three-way merge of a record. Each field, and each record of a list (matched by its key), is taken from the user who
 * changed it. In a conflict this user's value wins, except for `counts`, where both changes are applied: 5 more in
 * stock and 2 sold make 3 more.
 */
export function mergeChanges<Values extends object>(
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

/** Undefined stands for a list item that was not added yet, or was removed. */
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

/** Counts are numbers, or strings from a text field. */
function addUp(...counts: [before: unknown, own: unknown, now: unknown]): unknown {
  const [before, own, now] = counts.map((count) => readWholeNumber(String(count)));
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
  const [oldOnes, ownOnes, newOnes] = [before, own, now].map(byKey) as [Records, Records, Records];
  const keys = joinOrder([...oldOnes.keys()], [...ownOnes.keys()], [...newOnes.keys()]);
  return keys
    .map((key) => join(oldOnes.get(key), ownOnes.get(key), newOnes.get(key), work))
    .filter((item) => item !== undefined);
}

type Records = Map<unknown, unknown>;
const byKey = (list: unknown[]): Records => new Map(list.map((item) => [keyOf(item), item]));

/** Items that were moved or added here keep the item before them. */
function joinOrder(before: unknown[], own: unknown[], now: unknown[]): unknown[] {
  const unmoved = findUnmoved(before, own);
  const isOwn = new Set(own);
  const keys = now.filter((key) => unmoved.has(key) || !isOwn.has(key));
  const isPlaced = new Set(keys);
  for (const [place, key] of own.entries())
    if (!isPlaced.has(key)) keys.splice(keys.indexOf(own[place - 1]) + 1, 0, key);
  return keys;
}

/** Last item of an increasing subsequence. */
interface Run {
  key: unknown;
  place: number;
  earlier?: Run;
}

/** Longest increasing subsequence: the largest set of items that are still in their old order. */
function findUnmoved(before: unknown[], own: unknown[]): Set<unknown> {
  const places = new Map(before.map((key, place) => [key, place]));
  /** For each length, the subsequence with the lowest last index, which most others can extend. */
  const runs: Run[] = [];
  for (const key of own) {
    const place = places.get(key);
    if (place === undefined) continue;
    const longest = runs.findLastIndex((run) => run.place < place);
    runs[longest + 1] = { key, place, earlier: runs[longest] };
  }
  const unmoved = new Set<unknown>();
  for (let run = runs.at(-1); run; run = run.earlier) unmoved.add(run.key);
  return unmoved;
}
