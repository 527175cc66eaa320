import { useIsSeen } from "core/navigation/useIsSeen";
import { subscribeSupportUpdates } from "core/support/supportUpdates";
import { useEffect } from "react";

/** Reads again when the desk has news: in one ticket, or in any. What comes while the screen is covered waits. */
export function useSupportNews(refetch: () => Promise<unknown>, ticketId?: number): void {
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    return subscribeSupportUpdates(({ conversationId }) => {
      if (!ticketId || !conversationId || conversationId === ticketId) void refetch();
    });
  }, [isSeen, refetch, ticketId]);
}
