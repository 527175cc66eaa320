import { useQueryClient } from "@tanstack/react-query";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useReadPages } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { chatInboxService, inbox } from "../inbox/chatInboxService";
import { type ConversationFilter, filterConversationItems } from "../inbox/conversationList";

/**
 * Conversations of a filter. The screen always shows the device's copy, which changes at once with every message; the
 * server's pages are merged into it as they arrive.
 */
export function useChatInbox(filter: ConversationFilter = "all", query = "") {
  const cache = useQueryClient();
  const userId = useUserId() ?? 0;
  const [known = []] = useStoredValue(inbox(userId));
  const queryKey = [userId, "conversations", filter, query];
  const pages = useReadPages({
    queryKey,
    queryFn: ({ pageParam }) =>
      chatInboxService.readConversations({ filter, limit: 50, cursor: pageParam, q: query }),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ hasMore, nextCursor }) => (hasMore && nextCursor) || undefined,
    // Leaving the screen discards the loaded pages, so that returning to it requests only the first one.
    subscribed: useIsSeen(),
    gcTime: 0,
  });

  const items = filterConversationItems(known, filter);
  return {
    items,
    /** Counts messages, while `counts` counts conversations. */
    unreadCount: items.reduce((sum, { unreadCount }) => sum + unreadCount, 0),
    counts: {
      unread: filterConversationItems(known, "unread").length,
      requests: filterConversationItems(known, "requests").length,
    },
    pages: { ...pages, refetch: () => cache.resetQueries({ queryKey, exact: true }) },
  };
}
