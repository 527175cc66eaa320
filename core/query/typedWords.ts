import { findArrived } from "./findArrived";
import { joinChanges } from "./joinChanges";
import { isSame } from "./sameRecords";

/** What somebody has typed, and how those fields stood when they were first touched. */
export interface Typed<Values> {
  before: Partial<Values>;
  own: Partial<Values>;
}

/** Some fields anew. What follows from how they stand at that moment is a function. */
export type Changes<Values> = Partial<Values> | ((now: Values) => Partial<Values>);

export const untouched = { before: {}, own: {} };

export function noteChanges<Values extends object>(
  { before, own }: Typed<Values>,
  changes: Changes<Values>,
  stored?: Values,
): Typed<Values> {
  const changed = typeof changes === "function" ? changes({ ...stored, ...own } as Values) : changes;
  const touched = stored && pick(stored, Object.keys(changed));
  return { before: { ...touched, ...before }, own: { ...own, ...changed } };
}

/** What was typed on while the rest was on its way has been typed over that. */
export const forgetSent = <Values extends object>(
  { before, own }: Typed<Values>,
  sent: Partial<Values>,
): Typed<Values> => takeBack({ before: { ...before, ...sent }, own }, sent);

/** Makes fields that still have these values untouched again. */
export function takeBack<Values extends object>(
  { before, own }: Typed<Values>,
  values: Partial<Values>,
): Typed<Values> {
  const names = Object.keys(own) as (keyof Values)[];
  const left = names.filter((name) => own[name] !== values[name]) as string[];
  return { before: pick(before, left), own: pick(own, left) };
}

interface Joined<Values> {
  /** Laid over the record as it is now (a rebase). */
  own: Typed<Values>;
  /** The same, with the words of others where both have changed something. */
  theirs: Typed<Values>;
  /** What others have written where own words stand. */
  replaced: unknown[];
}

/** What was sent last. After a failure the server may have all of it, a part, or nothing. */
export interface Try<Values> {
  own: Partial<Values>;
  hasFailed: boolean;
}

export function layOver<Values extends object>(
  typed: Typed<Values>,
  record: Values,
  { last, counts }: { last?: Try<Values>; counts?: string[] },
): Joined<Values> {
  const now = pick(record, Object.keys(typed.own));
  const { before, own } = last ? findArrived(typed, last.own, now) : typed;
  // After a failure, what has changed there may be our own change: it isn't added once more.
  const sums = last?.hasFailed ? [] : counts;
  const { values, replaced } = joinChanges(before, own, now, sums);
  const theirs = joinChanges(before, now, own, sums).values;
  return { own: { before: now, own: values }, theirs: { before: now, own: theirs }, replaced };
}

/** `from` became `to` when it was laid over the record. Does the same for what was typed since, and drops what is stored already. */
export function follow<Values extends object>(
  latest: Typed<Values>,
  from: Typed<Values>,
  to: Typed<Values>,
): Typed<Values> {
  const own = { ...from.own, ...latest.own };
  const { values } = joinChanges(from.own, own, { ...own, ...to.own });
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
