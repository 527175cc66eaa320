import { type Json, list, number, oneOf, text } from "core/api/records";
import { log } from "core/log";
import { personalValue } from "core/storage/storedValue";
import { withTimeout } from "core/withTimeout";

const callTypes = ["incoming", "outgoing", "missed"] as const;
const longest = 100;
/** Storage that hangs must block neither the list nor the end of a call. */
const timeout = 3000;

export interface CallHistoryEntry {
  id: string;
  /** Unset if the peer is unknown. */
  userId?: number;
  name: string;
  /** Declined calls are "missed", too. */
  type: (typeof callTypes)[number];
  timestamp: string;
  durationSec: number;
}

type NewEntry = Omit<CallHistoryEntry, "timestamp"> & { timestamp?: string };

const history = personalValue<CallHistoryEntry[]>("call_history_v1", {
  initial: [],
  read(stored) {
    const entries = JSON.parse(stored);
    if (!Array.isArray(entries)) throw new Error("no list");
    return readEntries(entries);
  },
});

/** The latest calls of each user of this device. They are stored only here. */
export const callHistoryService = {
  /** Newest first. Returns no calls if the storage can't be read. */
  async getHistory(ownerId: number): Promise<CallHistoryEntry[]> {
    try {
      return await withTimeout(history(ownerId).get(), timeout);
    } catch (error) {
      log.failure("[callHistoryService] getHistory", error);
      return [];
    }
  },

  /** Returns the new list. Rejects without writing if the earlier calls can't be read. */
  async addEntry(ownerId: number, call: NewEntry): Promise<CallHistoryEntry[]> {
    const entry = createEntry(call);
    let entries: CallHistoryEntry[] = [];
    let isLate = false;
    const writing = history(ownerId).update((earlier) => {
      if (isLate) throw new Error("timeout");
      entries = addToHistory(earlier, entry).slice(0, longest);
      return entries;
    });
    try {
      await withTimeout(writing, timeout);
    } catch (error) {
      isLate = true;
      throw error;
    }
    return entries;
  },
};

/** Each tab of a browser adds the same call. The entry of the tab that accepted it replaces those of the others. */
function addToHistory(earlier: CallHistoryEntry[], entry: CallHistoryEntry): CallHistoryEntry[] {
  const isKnown = earlier.some(({ id }) => id === entry.id);
  if (isKnown && entry.type === "missed") return earlier;
  return [entry, ...earlier.filter(({ id }) => id !== entry.id)];
}

function createEntry({ id, userId, name, type, timestamp, durationSec }: NewEntry): CallHistoryEntry {
  return {
    id,
    userId: Number.isFinite(userId) ? userId : undefined,
    name: name.trim() || "Unknown",
    type,
    timestamp: isDate(timestamp) ? timestamp : new Date().toISOString(),
    durationSec: readDuration(durationSec),
  };
}

/** Skips invalid entries. */
function readEntries(stored: Json[]): CallHistoryEntry[] {
  const entries = list(stored, ({ id, userId, name, type, timestamp, durationSec }): CallHistoryEntry[] => {
    const known = oneOf(type, callTypes);
    if (!text(id).trim() || !text(name).trim() || !known || !isDate(timestamp)) return [];
    return [
      {
        id: text(id),
        userId: typeof userId === "number" ? userId : undefined,
        name: text(name).trim(),
        type: known,
        timestamp,
        durationSec: readDuration(durationSec),
      },
    ];
  });
  return entries.flat().sort((a, b) => Date.parse(b.timestamp) - Date.parse(a.timestamp));
}

function isDate(value: unknown): value is string {
  return typeof value === "string" && !Number.isNaN(Date.parse(value));
}

function readDuration(value: unknown): number {
  return typeof value === "number" ? Math.max(0, Math.round(number(value))) : 0;
}
