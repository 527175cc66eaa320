import { useIsSeen } from "core/navigation/useIsSeen";
import { subscribeSupportUpdates } from "core/support/supportUpdates";
import { useEffect } from "react";

/**
 * Reloads when the support has replied to a ticket, or to any without `ticketId`. Does nothing while the screen is
 * covered.
 */
export function useSupportNews(refetch: () => Promise<unknown>, ticketId?: number): void {
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    return subscribeSupportUpdates(({ conversationId }) => {
      if (!ticketId || !conversationId || conversationId === ticketId) void refetch();
    });
  }, [isSeen, refetch, ticketId]);
}
