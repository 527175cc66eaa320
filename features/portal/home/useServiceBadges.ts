/*
 * Counts what is new in support, dating and chat and returns the numbers for the portal's tiles.
 * Support and dating are read with the same options, chat through its own hook, and all three are
 * switched off while the portal isn't shown or there is no real user. A failed count is logged and
 * becomes 0.
 */
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { supportService } from "core/support/supportService";
import { subscribeSupportUpdates } from "core/support/supportUpdates";
import { useUnreadMessages } from "features/chat";
import { datingService } from "features/dating";
import { useEffect } from "react";

/** Developers' session without a server. */
const offlineUserId = 999999;

/** Number of new items per service, refreshed whenever the portal is shown or the app returns to the foreground. */
export function useServiceBadges(isOn: boolean) {
  const userId = useUserId();
  const isCounted = userId !== undefined && userId !== offlineUserId;
  const defaults = { enabled: isOn && isCounted, staleTime: 0, refetchOnWindowFocus: true };
  const support = useRead({ ...defaults, queryKey: [userId, "badges", "support"], queryFn: countSupport });
  const dating = useRead({ ...defaults, queryKey: [userId, "badges", "dating"], queryFn: countApprovals });
  const chat = useUnreadMessages(isOn && isCounted);

  // The effect depends on `refetch` alone, because the whole result object can change with each
  // answer and would renew the subscription.
  const { refetch } = support;
  useEffect(() => {
    if (isCounted) return subscribeSupportUpdates(() => void refetch());
  }, [refetch, isCounted]);

  // Until the first answer there is no data, which shows as 0.
  return { chat, support: support.data ?? 0, dating: dating.data ?? 0 };
}

const countSupport = () =>
  supportService.getUnreadCount().then(
    ({ unreadCount }) => unreadCount,
    (error) => {
      log.failure("[Portal] failed to load support unread count:", error);
      return 0;
    },
  );

const countApprovals = () =>
  datingService.countApprovalRequests().catch((error) => {
    log.failure("[Portal] failed to load union approvals count:", error);
    return 0;
  });
