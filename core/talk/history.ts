import { queryOptions, useIsFetching } from "@tanstack/react-query";
import { apiClient } from "core/api/apiClient";
import { ApiFailure, ifThere } from "core/api/failure";
import { log } from "core/log";
import { askForMissing, queryClient } from "core/query/queryClient";
import type { DisplayMessage } from "./DisplayMessage";
import { getComposer, restore, type Talk } from "./drafts";
import { getFacts, seriesOf } from "./messageFacts";
import {
  addMessage,
  addOlder,
  findArrived,
  getNewestId,
  hasMessage,
  isWhole,
  type MessageList,
  markBreak,
  renewNewest,
} from "./messageList";
import { forgetUnsent, takeBackUnsent } from "./unsent";

/** Where stored messages are read, page by page: those with a person, or those of a room. */
export interface History {
  talk: Talk;
  /** The newest page, or the one before a message. */
  loadPage: (beforeId?: number) => Promise<MessageList>;
}

const withLatest = (talk: Talk, items: DisplayMessage[]): DisplayMessage[] => {
  const { deleted, seen } = getFacts(talk);
  return items
    .filter(({ id }) => !deleted.has(id))
    .map((item) => (item.status === "sent" && seen.has(item.id) ? { ...item, status: "seen" } : item));
};

/** Tells the conversations with people what has become of a message. */
export function noteMessage(userId: number, id: string, what: "deleted" | "seen"): void {
  getFacts({ userId })[what].add(id);
  changeHistories(userId, (list) =>
    hasMessage(list, id) ? { ...list, items: withLatest({ userId }, list.items) } : list,
  );
}

/** Which of these messages stand for items whose answer hasn't come. */
const findUnanswered = (talk: Talk, stored: DisplayMessage[]) =>
  findArrived(stored, getComposer(talk).unsent, getFacts(talk).answered);

/** Deletes a message to a person on the server, and here with the item that stands for it until its answer comes. */
export async function deleteStored(history: History, id: string): Promise<void> {
  const { talk } = history;
  // The news of the deletion can come live before its answer, and takes the message from the list.
  const arrived = [...findUnanswered(talk, getMessages(history)?.items ?? [])];
  await ifThere(apiClient.delete(`/messages/${id}`));
  for (const [item, message] of arrived) if (message.id === id) takeBackUnsent(talk, item.id);
  noteMessage(talk.userId ?? 0, id, "deleted");
}

/**
 * Call it with messages that the server has. What had no answer and is among them goes from the composer, and so does what
 * was taken back and isn't in the newest page, `askedAt` a moment after its answer was lost.
 */
async function noteStored(history: History, stored: DisplayMessage[], askedAt = 0): Promise<void> {
  const { talk } = history;
  if (getComposer(talk).unsent.length === 0) await restore(talk);
  const arrived = findUnanswered(talk, stored);
  for (const item of getComposer(talk).unsent) {
    const { id, isTakenBack, lostAt } = item;
    const message = arrived.get(item);
    const forget = () => forgetUnsent(talk, id);
    if (lostAt === undefined) continue; // its own answer will tell
    if (message && isTakenBack) {
      noteMessage(talk.userId ?? 0, message.id, "deleted"); // it isn't shown again meanwhile
      void deleteStored(history, message.id).then(forget, () => {}); // or with the next page
    } else if (message || (isTakenBack && lostAt <= askedAt)) forget();
  }
}

/** Forgets what had no answer and stands in the conversation all the same. */
export const noteArrived = (history: History): Promise<void> =>
  noteStored(history, getMessages(history)?.items ?? []);

const keyOf = ({ talk }: History) => [talk.userId, "talk", seriesOf(talk), talk.place] as const;

/** Lays the newest messages over those that are known. */
async function readPage(history: History): Promise<MessageList> {
  const before = getMessages(history);
  const askedAt = Date.now();
  const page = await history.loadPage();
  void noteStored(history, page.items, askedAt);
  const newest = { ...page, items: withLatest(history.talk, page.items) };
  const now = getMessages(history);
  return now ? renewNewest(now, newest, before ? getNewestId(before) : 0) : newest;
}

/** Read again it brings the newest messages and keeps the older ones that were loaded. */
export const historyQuery = (history: History) =>
  queryOptions({
    queryKey: keyOf(history),
    queryFn: () => readPage(history),
    // While the first messages are awaited, the user hears soon that the line is too slow, and can try again.
    retry: (failures, error) => failures < 2 && error instanceof ApiFailure && error.code === "ERR_NETWORK",
    refetchInterval: (query) => {
      const { data } = query.state;
      return data && !isWhole(data) ? 10_000 : askForMissing(query);
    },
    refetchOnMount: false, // `useFollowed` does
  });

/** Something may have been missed, or an answer was lost: reads the newest page, until it has come. */
export function catchUp(history: History): void {
  const queryKey = keyOf(history);
  changeHistory(history, markBreak);
  void queryClient.refetchQueries({ queryKey, exact: true });
}

/** The same for all conversations that were opened lately, when a new line to the server stands. */
export function catchUpAll(userId: number): void {
  const queryKey = [userId, "talk"];
  queryClient.setQueriesData<MessageList>({ queryKey }, (list) => list && markBreak(list));
  void queryClient.invalidateQueries({ queryKey, refetchType: "all" });
}

/** Reads the newest messages now, and forgets what has arrived. Fails without a line, where the query waits for one. */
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
      gcTime: 0, // the conversation keeps it
    });
    // The list may begin elsewhere by now.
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

/** Adds a message to its conversation. One that is being read for the first time is read again: the page may lack it. */
export function addToHistory(history: History, item: DisplayMessage): void {
  if (getMessages(history))
    changeHistory(history, (list) => withLatest(history.talk, [item]).reduce(addMessage, list));
  else void queryClient.invalidateQueries({ queryKey: keyOf(history), exact: true });
  if (item.sender === "user") void noteStored(history, [item]);
}

/** Nothing while none have been loaded. */
export const getMessages = (history: History): MessageList | undefined =>
  queryClient.getQueryData(keyOf(history));

export function changeHistory(history: History, change: (list: MessageList) => MessageList): void {
  queryClient.setQueryData(historyQuery(history).queryKey, (list) => list && change(list));
}

/** Changes all conversations with people. */
export function changeHistories(userId: number, change: (list: MessageList) => MessageList): void {
  const queryKey = [userId, "talk", seriesOf({})];
  queryClient.setQueriesData<MessageList>({ queryKey }, (list) => list && change(list));
}
