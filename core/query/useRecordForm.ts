import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useRef, useState } from "react";
import { askWhatStays } from "./askWhatStays";
import { joinChanges } from "./joinChanges";
import { readNow } from "./readNow";
import {
  type Changes,
  findChanges,
  forgetSent,
  leaveOutArrived,
  noteChanges,
  type Try,
  type Typed,
  untouched,
} from "./typedWords";
import { type ActionOptions, useAction } from "./useAction";
import { useRead } from "./useRead";

interface Options<Stored, Values, Sent> extends Pick<ActionOptions, "onFailure" | "whileOpen"> {
  /** Whose record it is, as for `useRead`. */
  queryKey: QueryKey;
  queryFn: () => Promise<Stored>;
  /** What the fields show of the record. The records of a list need a `key` or an `id`. */
  fill: (record: Stored) => Values;
  /** Fields that others add to and take from while somebody types, also those of its lists: a stock, say. */
  counts?: string[];
  /** What the fields hold, as the server takes it. */
  write: (values: Values) => Sent;
  /**
   * Sends what the person has changed. Where the server takes it whole, send `all`: it holds what others have changed too.
   * `record` is what the server had a moment ago.
   */
  save: (changes: NoInfer<Partial<Sent>>, all: NoInfer<Sent>, record: NoInfer<Stored>) => Promise<unknown>;
  /** What else shows parts of the record. The record itself is always read again. */
  invalidates?: QueryKey[];
  onSaved?: () => unknown;
}

/**
 * A form over a record that the server keeps. It is read when the form opens: until then there are no `values`, so show
 * how the reading goes, from `query`. What was typed belongs to the person who types; all other fields follow the record.
 * Before a save it is read anew, so that nobody's work is saved over: whatever others have changed meanwhile stays.
 * Whoever leaves the screen with unsaved words is asked first. A sheet does the same if it is told: `isUnsaved`.
 */
export function useRecordForm<Stored, Values extends object, Sent extends object>(
  options: Options<Stored, Values, Sent>,
) {
  const { queryKey, queryFn, fill, counts, write, invalidates = [], onSaved, onFailure, whileOpen } = options;
  const cache = useQueryClient();
  const [typed, setTyped] = useState<Typed<Values>>(untouched);
  /** Stands for the record until it has been read again. */
  const [saved, setSaved] = useState<{ values: Values; over: Stored }>();
  const lastTry = useRef<Try<Values, Sent>>(undefined);
  const [isRead, setRead] = useState(false);
  const query = useRead({ queryKey, queryFn, refetchOnMount: "always" });

  // Not from the cache: somebody would fill in what has been filled in elsewhere.
  if (!isRead && query.isSuccess && query.isFetchedAfterMount) setRead(true);

  const record = isRead ? query.data : undefined;
  const stored =
    saved && saved.over === record ? saved.values : record !== undefined ? fill(record) : undefined;
  const values = stored && { ...stored, ...typed.own };

  /** What isn't saved yet. */
  const changes = values ? findChanges(write(values), write(stored)) : {};
  const isUnsaved = Object.keys(changes).length > 0;

  const keep = async () => {
    await readNow({ queryKey, queryFn });
    const read = cache.getQueryData(queryKey) as Stored;
    const stands = fill(read);
    const { rest, now } = leaveOutArrived(typed, stands, write(stands), lastTry.current);
    // After a save that failed, what is new there may be one's own: that isn't added once more.
    const joined = await joinTyped(rest, now, lastTry.current ? [] : counts);
    if (!joined) return false;
    const all = write(joined);
    const changes = findChanges(all, write(stands));
    lastTry.current = { own: typed.own, fields: findChanges(joined, now), changes };
    await options.save(changes, all, read);
    setSaved({ values: joined, over: read });
    setTyped((later) => forgetSent(later, typed.own));
    return true;
  };
  const saving = useAction(keep, {
    invalidates: [queryKey, ...invalidates],
    onSuccess: (isSaved) => (isSaved ? onSaved?.() : undefined),
    onFailure,
    whileOpen,
  });
  useUnsavedWords(isUnsaved, saving.isRunning);
  const save = { ...saving, run: async () => values && (await saving.run()) };
  const change = (changes: Changes<Values>) => setTyped((now) => noteChanges(now, changes, stored));
  /** Takes back what was typed. */
  const forget = () => {
    setTyped(untouched);
    setSaved(undefined);
    lastTry.current = undefined;
  };

  return { values, change, changes, forget, save, query, isUnsaved };
}

/** Nothing when the person would rather look again. */
async function joinTyped<Values extends object>(
  typed: Typed<Values>,
  now: Values,
  counts?: string[],
): Promise<Values | undefined> {
  const [before, own] = [
    { ...now, ...typed.before },
    { ...now, ...typed.own },
  ];
  const { values, replaced } = joinChanges(before, own, now, counts);
  if (replaced.length === 0) return values;
  const answer = await askWhatStays(replaced);
  return answer && (answer === "own" ? values : joinChanges(before, now, own, counts).values);
}
