import type { Edits } from "./formEdits";
import { isAlike, isListOfRecords, keyOf } from "./sameRecords";

type Fields = Record<string, unknown>;

/**
 * Finds out what the server has stored of the last save. Otherwise that would look like another user's change: the
 * response may be lost, and stored values differ from typed ones. Returns `before` updated with everything stored, so
 * that only later changes are left to send, and `own` with the keys that the server assigned to new records.
 */
export function findStoredChanges<Values extends object>(
  typed: Edits<Values>,
  sent: Partial<Values>,
  record: Values,
  write: (values: Values) => object,
): Edits<Values> {
  const before: Fields = { ...typed.before };
  const own: Fields = { ...typed.own };
  const stored = record as Fields;
  const request = write(record);
  /** Compares requests, as `write` may round a value or leave it out. */
  const isStored = (name: string, value: unknown) => isAlike(write({ ...record, [name]: value }), request);
  for (const [name, value] of Object.entries(sent)) {
    const [old, now, there] = [before[name], own[name], stored[name]];
    const isList = isListOfRecords(value);
    if (isList && isListOfRecords(old) && isListOfRecords(now) && isListOfRecords(there)) {
      const arrived = matchRecords(old, value, there, (records) => isStored(name, records));
      own[name] = now.map((one) => takeKey(one, arrived.get(keyOf(one))));
      const known = [...old, ...arrived.values()];
      before[name] = [...new Map(known.map((one) => [keyOf(one), one])).values()];
    } else if (isStored(name, value)) before[name] = there;
  }
  return { before, own } as Edits<Values>;
}

/** The stored records that match a sent one, by the key under which it was sent. */
function matchRecords(
  before: unknown[],
  sent: unknown[],
  stored: unknown[],
  isStored: (records: unknown[]) => boolean,
): Map<unknown, unknown> {
  // Keys made from names may now belong to other records.
  if (sent.length === stored.length && isStored(sent))
    return new Map(sent.map((one, place) => [keyOf(one), stored[place]]));
  const isSame = (one: unknown, record: unknown) =>
    isStored(stored.map((other) => (other === record ? putOver(record, one) : other)));
  const keysBefore = new Set(before.map(keyOf));
  const arrived = new Map<unknown, unknown>();
  /** The server assigns new keys to new records. Each is matched only once, as two can be equal. */
  const added = new Set(stored.filter((record) => !keysBefore.has(keyOf(record))));
  for (const one of sent) {
    const record =
      stored.find((other) => keyOf(other) === keyOf(one)) ?? [...added].find((other) => isSame(one, other));
    added.delete(record);
    if (record !== undefined && isSame(one, record)) arrived.set(keyOf(one), record);
  }
  return arrived;
}

/** Keeps the fields that the server has added. */
const putOver = (stored: unknown, sent: unknown): unknown =>
  typeof stored === "object" && typeof sent === "object" ? { ...stored, ...sent } : sent;

function takeKey(record: unknown, stored: unknown): unknown {
  if (typeof record !== "object" || typeof stored !== "object" || !stored) return record;
  const { key, id } = stored as Fields;
  return { ...record, key, ...(id !== undefined && { id }) };
}
