/*
 * Reads a conversation and then tells the server that it has been read. The query is always stale,
 * and both support news and polling trigger its refetch, so each new read marks the ticket again.
 * The inbox is invalidated only when the ticket had unread messages.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { log } from "core/log";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { supportService } from "core/support/supportService";
import { supportKeys } from "../supportKeys";
import { useSupportNews } from "../useSupportNews";

/** Loads a ticket with its messages, and marks it as read. */
export function useConversation(ticketId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  const query = useRead({
    queryKey: supportKeys.conversation(userId, ticketId),
    queryFn: () => readConversation(ticketId, cache, supportKeys.inbox(userId)),
    staleTime: 0,
  });
  useSupportNews(query.refetch, ticketId);
  usePolling(query.refetch);
  return query;
}

async function readConversation(ticketId: number, cache: QueryClient, inbox: unknown[]) {
  const conversation = await supportService.getTicketMessages(ticketId);
  // Not awaited, so the messages appear without waiting for the mark. With an unreadCount of 0 no
  // inbox key is passed, which spares the inbox a reload on each poll.
  void markRead(ticketId, cache, conversation.ticket.unreadCount > 0 ? inbox : undefined);
  return conversation;
}

async function markRead(ticketId: number, cache: QueryClient, inbox?: unknown[]): Promise<void> {
  try {
    await supportService.markTicketRead(ticketId);
    // Must follow the mark, or the inbox could reload the old unread count.
    if (inbox) await cache.invalidateQueries({ queryKey: inbox });
  } catch (error) {
    // Nobody awaits this function, so an error that escaped would be an unhandled rejection.
    log.failure("[SupportConversation] failed to mark a ticket as read:", error);
  }
}
