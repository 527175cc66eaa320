import { queryOptions } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { getNewestId, type OwnItem } from "core/talk/messageList";
import { messagesQuery, type Pair } from "./directMessages";

/** What only this device has of a conversation. It stays until the app is closed. */
export const ownItemsQuery = ({ userId, peerId }: Partial<Pair>) =>
  queryOptions({
    queryKey: [userId, "ownItems", peerId],
    queryFn: (): OwnItem[] => [],
    initialData: [],
    staleTime: "static",
    gcTime: Number.POSITIVE_INFINITY,
  });

function changeOwnItems(pair: Pair, change: (items: OwnItem[]) => OwnItem[]): void {
  queryClient.setQueryData(ownItemsQuery(pair).queryKey, (items = []) => change(items));
}

const getOwnItems = (pair: Pair): DisplayMessage[] =>
  (queryClient.getQueryData(ownItemsQuery(pair).queryKey) ?? []).map(({ item }) => item);

/** Shows something that the server doesn't have, at the end of the conversation. */
export function addOwnItem(pair: Pair, item: DisplayMessage): void {
  const list = queryClient.getQueryData(messagesQuery(pair).queryKey);
  changeOwnItems(pair, (items) => [...items, { item, after: list ? getNewestId(list) : 0 }]);
}

/** Tells whether it was still there. */
export function removeOwnItem(pair: Pair, id: string): boolean {
  const isThere = getOwnItems(pair).some((item) => item.id === id);
  changeOwnItems(pair, (items) => items.filter(({ item }) => item.id !== id));
  return isThere;
}

/** A medium can come back live before its sender gets the answer, or in its place. */
export function removeDelivered(pair: Pair, { type, fileName }: ChatMessage): void {
  const item = getOwnItems(pair).find(
    (own) => own.uploading && own.fileName === fileName && own.type === type,
  );
  if (item) removeOwnItem(pair, item.id);
}

/** The talk with the assistant in this conversation ends when the conversation is left. */
export function dropQuestions(pair: Pair): void {
  changeOwnItems(pair, (items) => items.filter(({ item }) => item.uploading));
}
