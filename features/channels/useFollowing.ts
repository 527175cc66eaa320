import { log } from "core/log";
import { useInstantValue } from "core/query/useInstantValue";
import { showFailure } from "core/ui/showFailure";
import type { FollowStatus } from "./channelRecords";
import { channelService } from "./channelService";

/** Whether this person follows a channel, and how many do. A change shows wherever the channel is shown. */
export function useFollowing(
  channelId: number,
  { isFollowing, followersCount }: FollowStatus,
  askedAt: number,
) {
  const known = { isFollowing, followersCount };
  const send = ({ isFollowing }: FollowStatus) =>
    isFollowing ? channelService.followChannel(channelId) : channelService.unfollowChannel(channelId);
  const [status, change, renew] = useInstantValue(`following ${channelId}`, known, askedAt, send);
  const toggleFollow = () => {
    const step = status.isFollowing ? -1 : 1;
    const next = {
      isFollowing: !status.isFollowing,
      followersCount: Math.max(0, status.followersCount + step),
    };
    change(next).catch((error) => {
      log.failure("Failed to follow or leave a channel:", error);
      showFailure(error, "portal.channelsHub.alerts.updateSubscriptionFailed");
    });
  };
  const loadFollowStatus = () => {
    channelService
      .getFollowStatus(channelId)
      .then(renew)
      .catch((error) => log.failure("Failed to count a channel's followers:", error));
  };
  return { ...status, toggleFollow, loadFollowStatus };
}
