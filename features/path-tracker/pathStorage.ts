import { log } from "core/log";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";
import { submit } from "core/submit/submit";
import type { PathPendingAction, PathToday } from "./pathRecords";

/** The last day received from the server. */
export const cachedDay = personalValue<PathToday | undefined>("path_tracker_today_cache", {
  initial: undefined,
  read: (text) => JSON.parse(text) ?? undefined,
});

const pendingQueue = personalValue<PathPendingAction[]>("path_tracker_pending_queue", {
  initial: [],
  read(text) {
    const queue = JSON.parse(text);
    return Array.isArray(queue) ? queue : [];
  },
});

export const enqueuePending = (userId: number, action: PathPendingAction): Promise<void> =>
  pendingQueue(userId).update((queue) => [...queue, action]);

const flushes = new Map<number, Promise<void>>();

/** Sends the queued actions, oldest first. Concurrent calls share one run. */
export function flushPendingQueue(userId: number): Promise<void> {
  const flush = flushes.get(userId) ?? sendAll(userId).finally(() => flushes.delete(userId));
  flushes.set(userId, flush);
  return flush;
}

async function sendAll(userId: number): Promise<void> {
  for (const action of await pendingQueue(userId).get()) {
    // After a sign-out the remaining actions must not be sent for the next user.
    if (getSession().user?.ID !== userId) return;
    const path = action.type === "complete" ? "/path-tracker/complete" : "/path-tracker/reflect";
    try {
      await submit(path, action.payload, "no retry");
    } catch (error) {
      log.failure("Failed to send a queued action of the daily path:", error);
      continue;
    }
    await pendingQueue(userId).update((queue) => without(queue, action));
  }
}

/** Removes only one entry, because the queue can contain equal actions. */
function without(queue: PathPendingAction[], sent: PathPendingAction): PathPendingAction[] {
  const text = JSON.stringify(sent);
  const index = queue.findIndex((action) => JSON.stringify(action) === text);
  return queue.filter((_, place) => place !== index);
}
