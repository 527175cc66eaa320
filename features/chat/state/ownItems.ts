import { queryOptions } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { getNewestId, hasMessage, type OwnItem } from "core/talk/messageList";
import { forgetMedia } from "../media/waiting";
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

/**
 * A medium can come back live before its sender gets the answer, or in its place. Phones give several photos one name: then
 * only the answers tell which of them has arrived.
 */
export function removeDelivered(pair: Pair, { ID, type, fileName }: ChatMessage): void {
  const list = queryClient.getQueryData(messagesQuery(pair).queryKey);
  if (list && hasMessage(list, String(ID))) return; // its own upload has had the answer
  const alike = getOwnItems(pair).filter(
    (own) => own.uploading && own.fileName === fileName && own.type === type,
  );
  const [item, ...others] = alike;
  if (!item || others.length > 0) return;
  removeOwnItem(pair, item.id);
  void forgetMedia(pair.userId, item.id);
}

/** The talk with the assistant in this conversation ends when the conversation is left. */
export function dropQuestions(pair: Pair): void {
  changeOwnItems(pair, (items) => items.filter(({ item }) => item.uploading));
}
