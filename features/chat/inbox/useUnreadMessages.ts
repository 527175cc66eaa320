import { useRead } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { chatInboxService, inbox } from "./chatInboxService";
import { countUnread } from "./conversationList";

/** How many messages wait to be read. It follows each of them, and whatever was read on another device. */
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
