import { isAlike, isSame } from "./joinChanges";

/** What somebody has typed, and how those fields stood when they were first touched. */
export interface Typed<Values> {
  before: Partial<Values>;
  own: Partial<Values>;
}

/** Some fields anew. What follows from how they stand at that moment is a function. */
export type Changes<Values> = Partial<Values> | ((now: Values) => Partial<Values>);

/** What was sent last: the words typed until then, the fields that they changed, and these as the server takes them. */
export interface Try<Values, Sent> {
  own: Partial<Values>;
  fields: Partial<Values>;
  changes: Partial<Sent>;
}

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
export function forgetSent<Values extends object>(
  later: Typed<Values>,
  sent: Partial<Values>,
): Typed<Values> {
  const names = Object.keys(later.own) as (keyof Values)[];
  const left = names.filter((name) => later.own[name] !== sent[name]) as string[];
  return { before: pick({ ...later.before, ...sent }, left), own: pick(later.own, left) };
}

/** Of a save that failed perhaps only the answer was lost. Then what stands there is no change of somebody else. */
export function leaveOutArrived<Values extends object, Sent extends object>(
  typed: Typed<Values>,
  now: Values,
  written: Sent,
  last?: Try<Values, Sent>,
): { rest: Typed<Values>; now: Values } {
  const changes = Object.entries(last?.changes ?? {});
  const hasArrived = changes.every(([name, value]) => isAlike(value, written[name as keyof Sent]));
  if (!last || changes.length === 0 || !hasArrived) return { rest: typed, now };
  return { rest: forgetSent(typed, last.own), now: { ...now, ...last.fields } };
}

const pick = <Values extends object>(values: Values, names: string[]) =>
  Object.fromEntries(Object.entries(values).filter(([name]) => names.includes(name))) as Partial<Values>;

export const findChanges = <Sent extends object>(now: Sent, before: Sent): Partial<Sent> =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => !isSame(value, before[name as keyof Sent])),
  ) as Partial<Sent>;
