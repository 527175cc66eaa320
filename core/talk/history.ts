import { queryOptions, useIsFetching } from "@tanstack/react-query";
import { apiClient } from "core/api/apiClient";
import { ApiFailure, ifThere } from "core/api/failure";
import { log } from "core/log";
import { queryClient, retryInterval } from "core/query/queryClient";
import type { DisplayMessage } from "./DisplayMessage";
import { getComposer, restore, type Talk } from "./drafts";
import { getFacts, seriesOf } from "./messageFacts";
import {
  addMessage,
  addOlder,
  findArrived,
  getNewestId,
  hasMessage,
  isUnloaded,
  isWhole,
  looksLike,
  type MessageList,
  markBreak,
  renewNewest,
  unloaded,
} from "./messageList";
import { changeUnsent, forgetUnsent } from "./unsent";

/** Source of stored messages, page by page: a conversation with a user, or a room. */
export interface History {
  talk: Talk;
  /** The newest page, or the one before the given message. */
  loadPage: (beforeId?: number) => Promise<MessageList>;
}

const withLatest = (talk: Talk, items: DisplayMessage[]): DisplayMessage[] => {
  const { deleted, seen } = getFacts(talk);
  return items
    .filter(({ id }) => !deleted.has(id))
    .map((item) => (item.status === "sent" && seen.has(item.id) ? { ...item, status: "seen" } : item));
};

/** Records that a message was deleted or seen, and updates the conversations with users. */
export function noteMessage(userId: number, id: string, what: "deleted" | "seen"): void {
  getFacts({ userId })[what].add(id);
  changeHistories(userId, (list) =>
    hasMessage(list, id) ? { ...list, items: withLatest({ userId }, list.items) } : list,
  );
}

/** Stored messages that match unconfirmed items. */
const findUnanswered = (talk: Talk, stored: DisplayMessage[]) =>
  findArrived(stored, getComposer(talk).unsent, getFacts(talk).answered);

/** Deletes a message to a user on the server, together with the unconfirmed local item that it matches. */
export async function deleteStored(history: History, id: string): Promise<void> {
  const { talk } = history;
  // The WebSocket event may arrive before the response, and removes the message from the list.
  const arrived = [...findUnanswered(talk, getMessages(history)?.items ?? [])];
  await ifThere(apiClient.delete(`/messages/${id}`));
  for (const [item, message] of arrived) if (message.id === id) forgetUnsent(talk, item.id);
  noteMessage(talk.userId ?? 0, id, "deleted");
}

/** Call with messages received from the server. Removes the lost items that match one of them. */
async function noteStored(history: History, stored: DisplayMessage[]): Promise<void> {
  const { talk } = history;
  if (getComposer(talk).unsent.length === 0) await restore(talk);
  const arrived = findUnanswered(talk, stored);
  for (const item of getComposer(talk).unsent) {
    const message = arrived.get(item);
    if (!message || !item.isLost) continue;
    forgetUnsent(talk, item.id);
    // An equal item must not match this message, too, not even after a restart.
    const after = Number(message.id);
    for (const other of getComposer(talk).unsent)
      if (Number(other.after) < after && looksLike(other, message)) changeUnsent(talk, other.id, { after });
  }
}

/** Removes lost items whose message is in the conversation. */
export const noteArrived = (history: History): Promise<void> =>
  noteStored(history, getMessages(history)?.items ?? []);

const keyOf = ({ talk }: History) => [talk.userId, "talk", seriesOf(talk), talk.place] as const;

/** Fetches the newest messages and merges them into the cached ones. */
async function readPage(history: History): Promise<MessageList> {
  const before = getMessages(history);
  const page = await history.loadPage();
  void noteStored(history, page.items);
  const newest = { ...page, items: withLatest(history.talk, page.items) };
  const now = getMessages(history);
  return now ? renewNewest(now, newest, before ? getNewestId(before) : 0) : newest;
}

/** A refetch replaces the newest messages and keeps the older ones already loaded. */
export const historyQuery = (history: History) =>
  queryOptions({
    queryKey: keyOf(history),
    queryFn: () => readPage(history),
    // Without cached messages, a timeout isn't retried, so that the user soon sees the error and can retry.
    retry: (failures, error) => failures < 2 && error instanceof ApiFailure && error.code === "ERR_NETWORK",
    refetchInterval: (query) => {
      const { data } = query.state;
      return data && !isWhole(data) ? 10_000 : retryInterval(query);
    },
    refetchOnMount: false, // done by `useFollowed`
  });

/** Call after missed events or a lost response. Refetches the newest page, and retries until it succeeds. */
export function catchUp(history: History): void {
  const queryKey = keyOf(history);
  changeHistory(history, markBreak);
  void queryClient.refetchQueries({ queryKey, exact: true });
}

/** The same for all recently opened conversations, after the WebSocket has reconnected. */
export function catchUpAll(userId: number): void {
  const queryKey = [userId, "talk"];
  queryClient.setQueriesData<MessageList>({ queryKey }, (list) => list && markBreak(list));
  void queryClient.invalidateQueries({ queryKey, refetchType: "all" });
}

/**
 * Fetches the newest messages now, and removes the items they confirm. Throws when offline, where the query would wait.
 */
export async function readNewest(history: History): Promise<MessageList> {
  const list = await readPage(history);
  queryClient.setQueryData(keyOf(history), list);
  await noteArrived(history);
  return list;
}

const olderKey = ({ talk }: History) => [talk.userId, "older", talk.place];

export async function loadOlder(history: History): Promise<void> {
  const { queryKey } = historyQuery(history);
  const beforeId = queryClient.getQueryData(queryKey)?.nextBeforeId;
  if (!beforeId) return;
  try {
    const older = await queryClient.fetchQuery({
      queryKey: [...olderKey(history), beforeId],
      queryFn: () => history.loadPage(beforeId),
      staleTime: 0,
      gcTime: 0, // it is kept in the conversation's own query
    });
    // The list may have been reset meanwhile.
    changeHistory(history, (list) =>
      list.nextBeforeId === beforeId
        ? addOlder(list, { ...older, items: withLatest(history.talk, older.items) })
        : list,
    );
  } catch (error) {
    log.failure("Error loading older messages:", error);
  }
}

export function useIsLoadingOlder(history: History): boolean {
  return useIsFetching({ queryKey: olderKey(history) }) > 0;
}

/** Adds a message to its conversation. An open one shows it even while the earlier messages don't load. */
export function addToHistory(history: History, item: DisplayMessage): void {
  const queryKey = keyOf(history);
  if (!getMessages(history) && queryClient.getQueryState(queryKey))
    queryClient.setQueryData(queryKey, unloaded);
  changeHistory(history, (list) => withLatest(history.talk, [item]).reduce(addMessage, list));
  const list = getMessages(history);
  // If that has failed, it is retried at once: the server can be reached again.
  if (list && isUnloaded(list))
    void queryClient.invalidateQueries({ queryKey, exact: true }, { cancelRefetch: false });
  if (item.sender === "user") void noteStored(history, [item]);
}

/** Undefined until the first page was loaded, or a message was sent or received before. */
export const getMessages = (history: History): MessageList | undefined =>
  queryClient.getQueryData(keyOf(history));

/** Id of the newest known message: 0 in an empty conversation, undefined in one that hasn't loaded. */
export function findNewestId(history: History): number | undefined {
  const list = getMessages(history);
  return list && (getNewestId(list) || (isUnloaded(list) ? undefined : 0));
}

export function changeHistory(history: History, change: (list: MessageList) => MessageList): void {
  queryClient.setQueryData(historyQuery(history).queryKey, (list) => list && change(list));
}

/** Updates all cached conversations with users. */
export function changeHistories(userId: number, change: (list: MessageList) => MessageList): void {
  const queryKey = [userId, "talk", seriesOf({})];
  queryClient.setQueriesData<MessageList>({ queryKey }, (list) => list && change(list));
}
