/*
 * Combines three sources into one list for a person: the cached pages from the server, items that
 * exist only on this device, and texts not yet sent. Leaving the conversation discards what
 * belongs to a single visit.
 */
import { useQuery } from "@tanstack/react-query";
import { useUnsent } from "core/talk/drafts";
import { loadOlder, useIsLoadingOlder } from "core/talk/history";
import { joinMessages, showUnsent } from "core/talk/messageList";
import { useEffect } from "react";
import { chatsOf, placeWith } from "../assistant/chats/AssistantChats";
import { forgetOlderMessages, historyWith, messagesQuery, type Pair, talkWith } from "./directMessages";
import { dropQuestions, ownItemsQuery } from "./ownItems";

/** The messages with a person, as far as they have been loaded. */
export function useDirectChat(pair: Pair | undefined) {
  const { userId, peerId } = pair ?? {};
  const enabled = pair !== undefined;
  const stored = useQuery({ ...messagesQuery(pair ?? {}), enabled });
  const { data: ownItems } = useQuery({ ...ownItemsQuery(pair ?? {}), enabled });
  const unsent = useUnsent(talkWith(pair ?? {}));
  const isLoadingOlderMessages = useIsLoadingOlder(historyWith(pair ?? {}));
  const { data } = stored;

  // Does nothing on entry; the cleanup runs with the old IDs when the person or account changes,
  // or on unmount. It depends on the IDs rather than on `pair`, since a new object for the same
  // two people must not count as leaving.
  useEffect(() => {
    if (userId && peerId) return () => leave({ userId, peerId });
  }, [userId, peerId]);

  return {
    messages: joinMessages(data?.items ?? [], [...ownItems, ...unsent.map(showUnsent)]),
    isSending: unsent.some(({ status }) => status === "sending"),
    firstReading: data ? undefined : stored,
    hasOlderMessages: Boolean(data?.hasMore && data.nextBeforeId),
    isLoadingOlderMessages,
    loadOlderMessages: async () => {
      if (pair) await loadOlder(historyWith(pair));
    },
  };
}

/** The next visit begins at the end, and without what the assistant was asked here. */
function leave(pair: Pair): void {
  chatsOf(pair.userId).stopWaiting(placeWith(pair.peerId));
  dropQuestions(pair);
  forgetOlderMessages(pair);
}
