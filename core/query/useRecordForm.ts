import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { isUnanswered } from "core/api/failure";
import { type Picture, storePicture } from "core/files/pictures";
import { getTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { dialog } from "core/ui/dialog";
import type { PickedFile } from "platform/files.types";
import { useRef, useState } from "react";
import {
  addEdits,
  type Changes,
  type Edits,
  findChanges,
  follow,
  rebase,
  removeEdits,
  removeSaved,
  type SaveAttempt,
  untouched,
} from "./formEdits";
import { readNow } from "./readNow";
import { resolveConflict } from "./resolveConflict";
import { isSame } from "./sameRecords";
import { type ActionOptions, useAction } from "./useAction";
import { useRead } from "./useRead";

/**
 * Uploads a photo of the field and returns its URL. If it returns undefined, the other fields are saved all the same,
 * and this one is reset.
 */
type Uploads<Values> = { [Name in keyof Values]?: (photo: PickedFile) => Promise<string | undefined> };

export interface RecordFormOptions<Stored, Values, Sent>
  extends Pick<ActionOptions, "onFailure" | "whileOpen"> {
  /** Key of the record, as for `useRead`. */
  queryKey: QueryKey;
  queryFn: () => Promise<Stored>;
  /** Maps the record to the form's fields. Records in a list need a `key` or an `id`. */
  fill: (record: Stored) => Values;
  /**
   * Numeric fields that change while the user is editing, e.g. a stock, also within lists. Both changes are added up.
   */
  counts?: string[];
  /**
   * Upload functions for picture fields. Uploads may take minutes, so they run before the record is refetched: never
   * upload in `save`. In `write`, use `addressOf` to get their URLs.
   */
  pictures?: Uploads<NoInfer<Values>>;
  /** Maps the fields to the request body, including what the form doesn't show. */
  write: (values: Values, record: NoInfer<Stored>) => Sent;
  /**
   * Sends the whole record, including other users' changes: the server clears omitted fields. Send only the `changes`
   * if the endpoint accepts single fields. `record` is the server's current version.
   */
  save: (all: NoInfer<Sent>, changes: NoInfer<Partial<Sent>>, record: NoInfer<Stored>) => Promise<unknown>;
  /** Forces a save although no field has changed, e.g. for a record that isn't stored yet. */
  isDue?: (record: NoInfer<Stored>) => boolean;
  /** Further queries that show parts of the record. The record itself is always refetched. */
  invalidates?: QueryKey[];
  /**
   * The record doesn't exist before the first save: the form opens offline, and closes after that save even if it was
   * edited meanwhile, since another save would create a second record.
   */
  isNew?: boolean;
  /** Not called if the form was edited during the save, as those edits are still unsaved. */
  onSaved?: () => unknown;
}

/**
 * Form for a record on the server. It is fetched when the form opens; until then `values` is undefined, so show the
 * state of `query`. Edited fields keep the user's input, the others follow the record. Before a save the record is
 * refetched and merged, so that other users' changes aren't overwritten. Leaving the screen with unsaved changes asks
 * for confirmation; for a form in a sheet, pass `isUnsaved` to the sheet.
 */
export function useRecordForm<Stored, Values extends object, Sent extends object>(
  options: RecordFormOptions<Stored, Values, Sent>,
) {
  const { queryKey, queryFn, fill, counts, pictures, write, isDue, isNew, invalidates = [] } = options;
  const { onSaved, onFailure, whileOpen } = options;
  const cache = useQueryClient();
  const [typed, setTyped] = useState<Edits<Values>>(untouched);
  /** Like `typed`, but also current within a running save. */
  const latest = useRef<Edits<Values>>(untouched);
  /** The saved values, shown until the record has been refetched. */
  const [saved, setSaved] = useState<{ values: Values; over: Stored }>();
  const lastTry = useRef<SaveAttempt<Values>>(undefined);
  /** Kept when the record is deleted or closed meanwhile, so that the form with its typed text stays open. */
  const [record, setRecord] = useState<Stored>();
  const query = useRead({
    queryKey,
    queryFn,
    refetchOnMount: "always",
    ...(isNew && { networkMode: "always", refetchOnReconnect: true }),
  });

  // Cached data may be outdated, and the user would edit it.
  const isRead = record !== undefined || query.isFetchedAfterMount;
  if (query.isSuccess && isRead && query.data !== record) setRecord(query.data);

  const stored =
    saved && saved.over === record ? saved.values : record !== undefined ? fill(record) : undefined;
  const values = stored && { ...stored, ...typed.own };

  const changes =
    values && record !== undefined ? findChanges(write(values, record), write(stored, record)) : {};
  const isUnsaved = Object.keys(changes).length > 0;

  const setWords = (words: Edits<Values>) => {
    latest.current = words;
    setTyped(words);
  };

  /**
   * Rebases the edits onto the current record. After a conflict dialog the record is fetched again, as others may have
   * saved meanwhile. Returns undefined if the user cancelled.
   */
  const join = async (typed: Edits<Values>): Promise<{ typed: Edits<Values>; read: Stored } | undefined> => {
    await readNow({ queryKey, queryFn });
    const read = cache.getQueryData(queryKey) as Stored;
    const joined = rebase(typed, fill(read), {
      write: (values) => write(values, read),
      last: lastTry.current,
      counts,
    });
    const isClear = joined.replaced.length === 0;
    const answer = isClear ? "own" : await resolveConflict(joined.replaced);
    if (!answer) return undefined;
    setWords(follow(latest.current, typed, joined[answer]));
    lastTry.current = undefined;
    return isClear ? { typed: joined.own, read } : join(joined[answer]);
  };

  const keep = async (): Promise<"all" | "some" | undefined> => {
    const words = latest.current;
    const failed = await storePictures(words.own, pictures);
    const joined = await join(removeEdits(words, failed));
    if (!joined) return undefined;
    const { typed, read } = joined;
    const stands = fill(read);
    const now = { ...stands, ...typed.own };
    const all = write(now, read);
    const changes = findChanges(all, write(stands, read));
    const attempt = { own: typed.own, isInDoubt: false };
    lastTry.current = attempt;
    if (Object.keys(changes).length > 0 || isDue?.(read))
      await options.save(all, changes, read).catch((error) => {
        attempt.isInDoubt = isUnanswered(error);
        throw error;
      });
    setSaved({ values: now, over: read });
    const later = removeEdits(removeSaved(latest.current, typed.own), failed);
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
  useUnsavedChanges(isUnsaved, saving.isRunning);
  const save = { ...saving, run: async () => values && (await saving.run()) };
  const change = (changes: Changes<Values>) => setWords(addEdits(latest.current, changes, stored));
  /** Discards all edits. */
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

/** Uploads the photos one after the other. Returns the fields whose upload failed. */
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
