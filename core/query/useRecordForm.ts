import type { QueryKey } from "@tanstack/react-query";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useState } from "react";
import { type ActionOptions, useAction } from "./useAction";
import { useRead } from "./useRead";

interface Options<Stored, Values, Sent> extends Pick<ActionOptions, "onFailure" | "whileOpen"> {
  /** Whose record it is, as for `useRead`. */
  queryKey: QueryKey;
  queryFn: () => Promise<Stored>;
  /** What the fields show of the record. */
  fill: (record: Stored) => Values;
  /** What the fields hold, as the server takes it. */
  write: (values: Values) => Sent;
  /** Sends what the person has changed; the rest may be newer on the server. */
  save: (changes: NoInfer<Partial<Sent>>) => Promise<unknown>;
  /** What else shows parts of the record. The record itself is always read again. */
  invalidates?: QueryKey[];
  onSaved?: () => void;
}

/**
 * A form over a record that the server keeps. It is read when the form opens: until then there are no `values`, so show
 * how the reading goes, from `query`. What was typed belongs to the person who types; all other fields follow the record.
 * Whoever leaves the screen with unsaved words is asked first. A sheet does the same if it is told: `isUnsaved`.
 */
export function useRecordForm<Stored, Values extends object, Sent extends object>(
  options: Options<Stored, Values, Sent>,
) {
  const { queryKey, queryFn, fill, write, invalidates = [], onSaved, onFailure, whileOpen } = options;
  const [typed, setTyped] = useState<Partial<Values>>({});
  const [saved, setSaved] = useState(typed);
  const [isRead, setRead] = useState(false);
  const query = useRead({ queryKey, queryFn, refetchOnMount: "always" });

  // Not from the cache: somebody would fill in what has been filled in elsewhere.
  if (!isRead && query.isSuccess && query.isFetchedAfterMount) setRead(true);

  const stored = isRead && query.data !== undefined ? fill(query.data) : undefined;
  const values = stored && { ...stored, ...typed };

  const changes = values && findChanges(write(values), write(stored));
  const isUnsaved = typed !== saved && changes !== undefined && Object.keys(changes).length > 0;
  useUnsavedWords(isUnsaved);

  const keep = async (sent: Partial<Sent>) => {
    await options.save(sent);
    setSaved(typed);
  };
  const saving = useAction(keep, {
    invalidates: [queryKey, ...invalidates],
    onSuccess: onSaved,
    onFailure,
    whileOpen,
  });
  const save = { ...saving, run: async () => changes && (await saving.run(changes)) };
  const change = (changes: Partial<Values>) => setTyped((now) => ({ ...now, ...changes }));

  return { values, change, save, query, isUnsaved };
}

function findChanges<Sent extends object>(now: Sent, before: Sent): Partial<Sent> {
  const changed = Object.entries(now).filter(
    ([field, value]) => JSON.stringify(value) !== JSON.stringify(before[field as keyof Sent]),
  );
  return Object.fromEntries(changed) as Partial<Sent>;
}
