import { useQueryClient } from "@tanstack/react-query";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useReadPages } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { chatInboxService, inbox } from "../inbox/chatInboxService";
import { type ConversationFilter, filterConversationItems } from "../inbox/conversationList";

/**
 * The conversations of a filter. What is shown is always this device's own copy, which changes at once with every message;
 * the server's pages are laid over it as they arrive.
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
    // On every return the first page is asked for, and no more.
    subscribed: useIsSeen(),
    gcTime: 0,
  });

  const items = filterConversationItems(known, filter);
  return {
    items,
    /** The messages, and the conversations of two filters. */
    unreadCount: items.reduce((sum, { unreadCount }) => sum + unreadCount, 0),
    counts: {
      unread: filterConversationItems(known, "unread").length,
      requests: filterConversationItems(known, "requests").length,
    },
    pages: { ...pages, refetch: () => cache.resetQueries({ queryKey, exact: true }) },
  };
}
