import { queryOptions, useIsFetching } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import type { DisplayMessage } from "./DisplayMessage";
import type { Talk } from "./drafts";
import { addMessage, addOlder, getNewestId, type MessageList, renewNewest } from "./messageList";
import { noteStored } from "./sending";

/** Where stored messages are read, page by page: those with a person, or those of a room. */
export interface History {
  /** Whose texts they answer. */
  talk: Talk;
  /** Begins with whose it is. */
  queryKey: readonly [userId: number | undefined, ...what: (string | number | undefined)[]];
  /** The newest page, or the one before a message. */
  loadPage: (beforeId?: number) => Promise<MessageList>;
  /** What the log says when a page can't be had. */
  failures: { newest: string; older: string };
}

/** Read again it brings the newest messages and keeps the older ones that were loaded. */
export const historyQuery = ({ talk, queryKey, loadPage }: History) =>
  queryOptions({
    queryKey,
    queryFn: async (): Promise<MessageList> => {
      const before = queryClient.getQueryData<MessageList>(queryKey);
      const newest = await loadPage();
      void noteOwnTexts(talk, newest.items);
      const now = queryClient.getQueryData<MessageList>(queryKey);
      return now ? renewNewest(now, newest, before ? getNewestId(before) : 0) : newest;
    },
    // Whoever waits for the first messages hears soon that the line is too slow, and can try again.
    retry: (failures, error) => failures < 2 && error instanceof ApiFailure && error.code === "ERR_NETWORK",
  });

const olderKey = ({ queryKey: [userId, ...what] }: History) => [userId, "older", ...what];

/** Asks for the newest messages: some may have been missed. Tells whether they came, and runs once at a time. */
export async function refreshHistory(history: History): Promise<boolean> {
  try {
    await queryClient.fetchQuery({ ...historyQuery(history), staleTime: 0 });
    return true;
  } catch (error) {
    log.failure(history.failures.newest, error);
    return false;
  }
}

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
    queryClient.setQueryData(queryKey, (list) =>
      list?.nextBeforeId === beforeId ? addOlder(list, older) : list,
    );
  } catch (error) {
    log.failure(history.failures.older, error);
  }
}

export function useIsLoadingOlder(history: History): boolean {
  return useIsFetching({ queryKey: olderKey(history) }) > 0;
}

/** Adds a message to its conversation, unless that hasn't been opened: then the server gives it later. */
export function addToHistory(history: History, item: DisplayMessage): void {
  const { queryKey } = historyQuery(history);
  void noteOwnTexts(history.talk, [item], true);
  if (queryClient.getQueryState(queryKey))
    queryClient.setQueryData(queryKey, (list) => addMessage(list, item));
}

/** Nothing while none have been loaded. */
export function getNewestKnownId(history: History): number | undefined {
  const list = queryClient.getQueryData(historyQuery(history).queryKey);
  return list && getNewestId(list);
}

const noteOwnTexts = (talk: Talk, items: DisplayMessage[], isNews?: boolean) =>
  noteStored(
    talk,
    items.filter(({ sender, type }) => sender === "user" && type === "text"),
    isNews,
  );

export function changeHistory(history: History, change: (list: MessageList) => MessageList): void {
  queryClient.setQueryData(historyQuery(history).queryKey, (list) => list && change(list));
}
