import { findStoredChanges } from "./findStoredChanges";
import { mergeChanges } from "./mergeChanges";
import { isSame } from "./sameRecords";

/** Edited fields of a form, with their values from before the first edit. */
export interface Edits<Values> {
  before: Partial<Values>;
  own: Partial<Values>;
}

/** New values for some fields, or a function that computes them from the current ones. */
export type Changes<Values> = Partial<Values> | ((now: Values) => Partial<Values>);

export const untouched = { before: {}, own: {} };

export function addEdits<Values extends object>(
  { before, own }: Edits<Values>,
  changes: Changes<Values>,
  stored?: Values,
): Edits<Values> {
  const changed = typeof changes === "function" ? changes({ ...stored, ...own } as Values) : changes;
  const touched = stored && pick(stored, Object.keys(changed));
  return { before: { ...touched, ...before }, own: { ...own, ...changed } };
}

/** Removes the saved fields. Edits made during the save are now based on the saved values. */
export const removeSaved = <Values extends object>(
  { before, own }: Edits<Values>,
  sent: Partial<Values>,
): Edits<Values> => removeEdits({ before: { ...before, ...sent }, own }, sent);

/** Marks fields that still have these values as unedited. */
export function removeEdits<Values extends object>(
  { before, own }: Edits<Values>,
  values: Partial<Values>,
): Edits<Values> {
  const names = Object.keys(own) as (keyof Values)[];
  // A field can be set to undefined.
  const left = names.filter((name) => !(name in values) || own[name] !== values[name]) as string[];
  return { before: pick(before, left), own: pick(own, left) };
}

interface Joined<Values> {
  /** This user's edits, rebased onto the current record. */
  own: Edits<Values>;
  /** The same, but with the other users' values in conflicts. */
  theirs: Edits<Values>;
  /** Values of other users that `own` overwrites. */
  replaced: unknown[];
}

/** The last save. If it failed, the server may have stored all of it, a part, or nothing. */
export interface SaveAttempt<Values> {
  own: Partial<Values>;
  /** The response was lost. */
  isInDoubt: boolean;
}

interface Merging<Values> {
  /** Maps the fields to the request body. */
  write: (values: Values) => object;
  last?: SaveAttempt<Values>;
  counts?: string[];
}

export function rebase<Values extends object>(
  typed: Edits<Values>,
  record: Values,
  { write, last, counts }: Merging<Values>,
): Joined<Values> {
  const now = pick(record, Object.keys(typed.own));
  const { before, own } = last ? findStoredChanges(typed, last.own, record, write) : typed;
  // The changed count may be our own change, so it must not be added again.
  const sums = last?.isInDoubt ? [] : counts;
  const { values, replaced } = mergeChanges(before, own, now, sums);
  const theirs = mergeChanges(before, now, own, sums).values;
  return { own: { before: now, own: values }, theirs: { before: now, own: theirs }, replaced };
}

/** Applies the rebase from `from` to `to` to edits made meanwhile, and removes those already stored. */
export function follow<Values extends object>(
  latest: Edits<Values>,
  from: Edits<Values>,
  to: Edits<Values>,
): Edits<Values> {
  const own = { ...from.own, ...latest.own };
  const { values } = mergeChanges(from.own, own, { ...own, ...to.own });
  const before = { ...latest.before, ...to.before };
  const left = Object.keys(findChanges(values, before));
  return { before: pick(before, left), own: pick(values, left) };
}

const pick = <Values extends object>(values: Values, names: string[]) =>
  Object.fromEntries(Object.entries(values).filter(([name]) => names.includes(name))) as Partial<Values>;

export const findChanges = <Sent extends object>(now: Sent, before: Sent): Partial<Sent> =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => !isSame(value, before[name as keyof Sent])),
  ) as Partial<Sent>;
