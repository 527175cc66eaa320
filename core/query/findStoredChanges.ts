import { isAlike, isListOfRecords, keyOf } from "./sameRecords";

type Fields = Record<string, unknown>;

/**
 * Finds out what the server has stored of the last save, if its response was lost. Otherwise that would look like
 * another user's change. Returns `before` updated with everything stored, so that only later changes are left to send,
 * and `own` with the keys that the server assigned to new records.
 */
export function findStoredChanges<Values extends object>(
  { before: valuesBefore, own: ownValues }: { before: Values; own: Values },
  sent: Values,
  now: Values,
): { before: Values; own: Values } {
  const before: Fields = { ...(valuesBefore as Fields) };
  const own: Fields = { ...(ownValues as Fields) };
  const stored = now as Fields;
  for (const [name, value] of Object.entries(sent)) {
    const [old, typed, there] = [before[name], own[name], stored[name]];
    const isList = isListOfRecords(value);
    if (isList && isListOfRecords(old) && isListOfRecords(typed) && isListOfRecords(there)) {
      const arrived = matchRecords(old, value, there);
      own[name] = typed.map((record) => takeKey(record, arrived.get(keyOf(record))));
      const known = [...old, ...arrived.values()];
      before[name] = [...new Map(known.map((record) => [keyOf(record), record])).values()];
    } else if (isAlike(value, stored[name])) before[name] = stored[name];
  }
  return { before: before as Values, own: own as Values };
}

/** The stored records that match a sent one, by the key under which it was sent. */
function matchRecords(before: unknown[], sent: unknown[], stored: unknown[]): Map<unknown, unknown> {
  const keysBefore = new Set(before.map(keyOf));
  const arrived = new Map<unknown, unknown>();
  /** The server assigns new keys to new records. Each is matched only once, as two can be equal. */
  const added = new Set(stored.filter((record) => !keysBefore.has(keyOf(record))));
  for (const one of sent) {
    const record =
      stored.find((other) => keyOf(other) === keyOf(one)) ?? [...added].find((other) => contains(other, one));
    added.delete(record);
    if (record !== undefined && contains(record, one)) arrived.set(keyOf(one), record);
  }
  return arrived;
}

/** Whether a stored record contains all sent fields. The server may have added more. */
const contains = (stored: unknown, sent: unknown): boolean =>
  typeof stored === "object" && typeof sent === "object"
    ? Object.entries(sent as Fields).every(
        ([name, value]) => name === "key" || isAlike(value, (stored as Fields)[name]),
      )
    : isAlike(stored, sent);

function takeKey(record: unknown, stored: unknown): unknown {
  if (typeof record !== "object" || typeof stored !== "object" || !stored) return record;
  const { key, id } = stored as Fields;
  return { ...record, key, ...(id !== undefined && { id }) };
}
