import { useQuery } from "@tanstack/react-query";
import { useUnsent } from "core/talk/drafts";
import { loadOlder, useIsLoadingOlder } from "core/talk/history";
import { joinMessages, showUnsent } from "core/talk/messageList";
import { historyWith, messagesQuery, type Pair, talkWith } from "./directMessages";
import { ownItemsQuery } from "./ownItems";

/** The messages with the open person, as far as they have been loaded. */
export function useDirectChat(pair: Pair | undefined) {
  const enabled = pair !== undefined;
  const stored = useQuery({ ...messagesQuery(pair ?? {}), enabled });
  const { data: ownItems } = useQuery({ ...ownItemsQuery(pair ?? {}), enabled });
  const unsent = useUnsent(talkWith(pair ?? {}));
  const isLoadingOlderMessages = useIsLoadingOlder(historyWith(pair ?? {}));
  const { data, isLoading } = stored;
  return {
    messages: joinMessages(data?.items ?? [], [...ownItems, ...unsent.map(showUnsent)]),
    isLoading,
    isSending: unsent.some(({ status }) => status === "sending"),
    firstReading: data ? undefined : stored,
    hasOlderMessages: Boolean(data?.hasMore && data.nextBeforeId),
    isLoadingOlderMessages,
    loadOlderMessages: async () => {
      if (pair) await loadOlder(historyWith(pair));
    },
  };
}
