import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useInstantValue } from "core/query/useInstantValue";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { Channel, FollowStatus } from "./channelRecords";
import { channelService } from "./channelService";

/** Follow status and follower count. Optimistic changes show everywhere at once. */
export function useFollowing(
  channelId: number,
  { isPublic, isFollowing, followersCount }: FollowStatus & Pick<Channel, "isPublic">,
  askedAt: number,
) {
  const known = { isFollowing, followersCount };
  const send = ({ isFollowing }: FollowStatus) =>
    isFollowing ? channelService.followChannel(channelId) : channelService.unfollowChannel(channelId);
  const [status, change, renew] = useInstantValue(`following ${channelId}`, known, askedAt, send);
  const toggleFollow = async () => {
    if (status.isFollowing && !isPublic && !(await confirmLeaving())) return;
    const step = status.isFollowing ? -1 : 1;
    const next = {
      isFollowing: !status.isFollowing,
      followersCount: Math.max(0, status.followersCount + step),
    };
    change(next).catch((error) => {
      log.failure("Failed to follow or unfollow a channel:", error);
      showFailure(error, "portal.channelsHub.alerts.updateSubscriptionFailed");
    });
  };
  const loadFollowStatus = () => {
    channelService
      .getFollowStatus(channelId)
      .then(renew)
      .catch((error) => log.failure("Failed to load a channel's follower count:", error));
  };
  return { ...status, toggleFollow, loadFollowStatus };
}

/** A user who has left a private channel can't follow it again on their own. */
function confirmLeaving(): Promise<boolean> {
  const { t } = getTranslation();
  return dialog.confirm({
    title: t("portal.channelsHub.leaving.title"),
    message: t("portal.channelsHub.leaving.text"),
    yes: t("portal.channelsHub.leaving.yes"),
    danger: true,
  });
}
