import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { getTranslation } from "core/language/useTranslation";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { dialog } from "core/ui/dialog";
import { useRef, useState } from "react";
import { askWhatStays } from "./askWhatStays";
import { isSame, joinChanges } from "./joinChanges";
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
  /** The record as the server takes it, with what the fields don't show. */
  write: (values: Values, record: NoInfer<Stored>) => Sent;
  /**
   * Sends the whole record: a field that is left out would be emptied. It holds what others have changed meanwhile, too. Only
   * where the server takes single fields, send the `changes`. `record` is what the server had a moment ago.
   */
  save: (all: NoInfer<Sent>, changes: NoInfer<Partial<Sent>>, record: NoInfer<Stored>) => Promise<unknown>;
  /** Goes out although no field has changed: what isn't stored yet, say, or belongs to another role from now on. */
  isDue?: (record: NoInfer<Stored>) => boolean;
  /** What else shows parts of the record. The record itself is always read again. */
  invalidates?: QueryKey[];
  /**
   * It isn't there before the first save: the form opens without a line. Nor does it go on with it, as a second save would
   * make a second one.
   */
  isNew?: boolean;
  /** Waits for what was typed while the rest was on its way: that is still to be saved. */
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
  const { queryKey, queryFn, fill, counts, write, isDue, isNew, invalidates = [] } = options;
  const { onSaved, onFailure, whileOpen } = options;
  const cache = useQueryClient();
  const [typed, setTyped] = useState<Typed<Values>>(untouched);
  /** The same, also for a save that began before it was typed. */
  const latest = useRef<Typed<Values>>(untouched);
  /** Stands for the record until it has been read again. */
  const [saved, setSaved] = useState<{ values: Values; over: Stored }>();
  const lastTry = useRef<Try<Values, Sent>>(undefined);
  const [isRead, setRead] = useState(false);
  const query = useRead({
    queryKey,
    queryFn,
    refetchOnMount: "always",
    ...(isNew && { networkMode: "always", refetchOnReconnect: true }),
  });

  // Not from the cache: somebody would fill in what has been filled in elsewhere.
  if (!isRead && query.isSuccess && query.isFetchedAfterMount) setRead(true);

  const record = isRead ? query.data : undefined;
  const stored =
    saved && saved.over === record ? saved.values : record !== undefined ? fill(record) : undefined;
  const values = stored && { ...stored, ...typed.own };

  /** What isn't saved yet. */
  const changes =
    values && record !== undefined ? findChanges(write(values, record), write(stored, record)) : {};
  const isUnsaved = Object.keys(changes).length > 0;

  const setWords = (words: Typed<Values>) => {
    latest.current = words;
    setTyped(words);
  };

  const keep = async (): Promise<"all" | "some" | undefined> => {
    const sent = latest.current;
    await readNow({ queryKey, queryFn });
    const read = cache.getQueryData(queryKey) as Stored;
    const stands = fill(read);
    const { rest, now } = leaveOutArrived(sent, stands, write(stands, read), lastTry.current);
    // After a save that failed, what is new there may be one's own: that isn't added once more.
    const joined = await joinTyped(rest, now, lastTry.current ? [] : counts);
    if (!joined) return undefined;
    const all = write(joined, read);
    const changes = findChanges(all, write(stands, read));
    lastTry.current = { own: sent.own, fields: findChanges(joined, now), changes };
    if (Object.keys(changes).length > 0 || isDue?.(read)) await options.save(all, changes, read);
    lastTry.current = undefined;
    setSaved({ values: joined, over: read });
    const later = forgetSent(latest.current, sent.own);
    setWords(later);
    return isSame(write({ ...joined, ...later.own }, read), all) ? "all" : "some";
  };
  const saving = useAction(keep, {
    invalidates: [queryKey, ...invalidates],
    onSuccess: async (saved) => {
      if (saved === "some" && isNew) await tellOfLateWords();
      if (saved === "all" || (saved && isNew)) await onSaved?.();
    },
    onFailure,
    whileOpen,
  });
  useUnsavedWords(isUnsaved, saving.isRunning);
  const save = { ...saving, run: async () => values && (await saving.run()) };
  const change = (changes: Changes<Values>) => setWords(noteChanges(latest.current, changes, stored));
  /** Takes back what was typed. */
  const forget = () => {
    setWords(untouched);
    setSaved(undefined);
    lastTry.current = undefined;
  };

  return { values, change, changes, forget, save, query, isUnsaved };
}

function tellOfLateWords(): Promise<void> {
  const { t } = getTranslation();
  return dialog.alert({ title: t("app.lateWords.title"), message: t("app.lateWords.message") });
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
