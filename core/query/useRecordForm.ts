import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { type Picture, storePicture } from "core/files/pictures";
import { getTranslation } from "core/language/useTranslation";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { dialog } from "core/ui/dialog";
import type { PickedFile } from "platform/files.types";
import { useRef, useState } from "react";
import { askWhatStays } from "./askWhatStays";
import { readNow } from "./readNow";
import { isSame } from "./sameRecords";
import {
  type Changes,
  findChanges,
  follow,
  forgetSent,
  layOver,
  noteChanges,
  type Try,
  type Typed,
  takeBack,
  untouched,
} from "./typedWords";
import { type ActionOptions, useAction } from "./useAction";
import { useRead } from "./useRead";

/**
 * Uploads a photo of the field, and returns its address on the server. Where it returns nothing the rest is saved all
 * the same, and then the field is reset.
 */
type Uploads<Values> = { [Name in keyof Values]?: (photo: PickedFile) => Promise<string | undefined> };

interface Options<Stored, Values, Sent> extends Pick<ActionOptions, "onFailure" | "whileOpen"> {
  /** Whose record it is, as for `useRead`. */
  queryKey: QueryKey;
  queryFn: () => Promise<Stored>;
  /** What the fields show of the record. The records of a list need a `key` or an `id`. */
  fill: (record: Stored) => Values;
  /** Fields that others add to and take from while somebody types, also those of its lists: a stock, say. */
  counts?: string[];
  /**
   * How the photos of a field are uploaded. That may take minutes, so it comes before the record is read anew: never upload
   * in `save`. `write` gives their `addressOf`.
   */
  pictures?: Uploads<NoInfer<Values>>;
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
  const { queryKey, queryFn, fill, counts, pictures, write, isDue, isNew, invalidates = [] } = options;
  const { onSaved, onFailure, whileOpen } = options;
  const cache = useQueryClient();
  const [typed, setTyped] = useState<Typed<Values>>(untouched);
  /** The same, also for a save that began before it was typed. */
  const latest = useRef<Typed<Values>>(untouched);
  /** Stands for the record until it has been read again. */
  const [saved, setSaved] = useState<{ values: Values; over: Stored }>();
  const lastTry = useRef<Try<Values>>(undefined);
  /** Kept when the record is deleted or closed meanwhile, so that the form with its typed text stays open. */
  const [record, setRecord] = useState<Stored>();
  const query = useRead({
    queryKey,
    queryFn,
    refetchOnMount: "always",
    ...(isNew && { networkMode: "always", refetchOnReconnect: true }),
  });

  // Not from the cache: somebody would fill in what has been filled in elsewhere.
  const isRead = record !== undefined || query.isFetchedAfterMount;
  if (query.isSuccess && isRead && query.data !== record) setRecord(query.data);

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

  /**
   * Lays what was typed over the record as it is now. After a question it reads the record again, as others may have saved
   * while it was open. Returns nothing if the user would rather look again.
   */
  const join = async (typed: Typed<Values>): Promise<{ typed: Typed<Values>; read: Stored } | undefined> => {
    await readNow({ queryKey, queryFn });
    const read = cache.getQueryData(queryKey) as Stored;
    const joined = layOver(typed, fill(read), { last: lastTry.current, counts });
    const isClear = joined.replaced.length === 0;
    const answer = isClear ? "own" : await askWhatStays(joined.replaced);
    if (!answer) return undefined;
    setWords(follow(latest.current, typed, joined[answer]));
    lastTry.current = undefined;
    return isClear ? { typed: joined.own, read } : join(joined[answer]);
  };

  const keep = async (): Promise<"all" | "some" | undefined> => {
    const words = latest.current;
    const failed = await storePictures(words.own, pictures);
    const joined = await join(takeBack(words, failed));
    if (!joined) return undefined;
    const { typed, read } = joined;
    const stands = fill(read);
    const now = { ...stands, ...typed.own };
    const all = write(now, read);
    const changes = findChanges(all, write(stands, read));
    lastTry.current = { own: typed.own, hasFailed: true };
    if (Object.keys(changes).length > 0 || isDue?.(read)) await options.save(all, changes, read);
    lastTry.current = { own: typed.own, hasFailed: false };
    setSaved({ values: now, over: read });
    const later = takeBack(forgetSent(latest.current, typed.own), failed);
    setWords(later);
    return isSame(write({ ...now, ...later.own }, read), all) ? "all" : "some";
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

  return { values, change, changes, forget, save, query: { ...query, data: record }, isUnsaved };
}

function tellOfLateWords(): Promise<void> {
  const { t } = getTranslation();
  return dialog.alert({ title: t("app.lateWords.title"), message: t("app.lateWords.message") });
}

/** Uploads the photos one after the other. Returns the fields of those that failed. */
async function storePictures<Values extends object>(own: Partial<Values>, uploads: Uploads<Values> = {}) {
  const failed: Partial<Values> = {};
  for (const name of Object.keys(uploads) as (keyof Values)[]) {
    const upload = uploads[name];
    const pictures = [own[name] ?? []].flat() as Picture[];
    for (const picture of pictures)
      if (upload && (await storePicture(picture, upload)) === undefined) failed[name] = own[name];
  }
  return failed;
}
