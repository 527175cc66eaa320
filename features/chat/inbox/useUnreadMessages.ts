import { useRead } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { chatInboxService, inbox } from "./chatInboxService";
import { countUnread } from "./conversationList";

/** Returns the number of unread messages. Follows new messages and what is read on other devices. */
export function useUnreadMessages(isOn: boolean): number {
  const userId = useUserId() ?? 0;
  const [conversations = []] = useStoredValue(inbox(userId));
  useRead({
    queryKey: [userId, "conversations", "count"],
    queryFn: () => chatInboxService.readConversations(),
    enabled: isOn,
    staleTime: 0,
  });
  return isOn ? countUnread(conversations) : 0;
}
