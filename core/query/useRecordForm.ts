import type { QueryKey } from "@tanstack/react-query";
import { useState } from "react";
import { type ActionOptions, useAction } from "./useAction";
import { useRead } from "./useRead";

interface Options<Stored, Values> extends Pick<ActionOptions, "onFailure" | "whileOpen"> {
  /** Whose record it is, as for `useRead`. */
  queryKey: QueryKey;
  queryFn: () => Promise<Stored>;
  /** What the fields show of the record. */
  fill: (record: Stored) => Values;
  save: (values: Values) => Promise<unknown>;
  /** What else shows parts of the record. The record itself is always read again. */
  invalidates?: QueryKey[];
  onSaved?: () => void;
}

/**
 * A form over a record that the server keeps. It is filled once, when it opens; from then on it belongs to the person
 * who types. Until then there are no `values`: show how the reading goes, from `query`.
 */
export function useRecordForm<Stored, Values extends object>(options: Options<Stored, Values>) {
  const { queryKey, queryFn, fill, invalidates = [], onSaved, onFailure, whileOpen } = options;
  const [values, setValues] = useState<Values>();
  const query = useRead({ queryKey, queryFn, enabled: !values, refetchOnMount: "always" });

  // Not from the cache: saving an old record would undo what was changed elsewhere.
  if (!values && query.isSuccess && query.isFetchedAfterMount) setValues(fill(query.data));

  const saving = useAction(options.save, {
    invalidates: [queryKey, ...invalidates],
    onSuccess: onSaved,
    onFailure,
    whileOpen,
  });
  const save = { ...saving, run: async () => values && (await saving.run(values)) };
  const change = (changes: Partial<Values>) => setValues((now) => now && { ...now, ...changes });

  return { values, change, save, query };
}
