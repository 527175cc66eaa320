/*
 * Supplies a channel's page with its data: useChannel reads the record through the query cache,
 * and useChannelView turns such an answer into the channel and role to show, plus the function
 * that toggles following.
 */
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { ChannelAnswer } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { useFollowing } from "../useFollowing";
import type { ChannelView } from "./ChannelView";

export function useChannel(channelId: number, refetchOnMount: boolean | "always" = true) {
  return useRead({
    queryKey: channelsKeys.record(useUserId(), channelId),
    queryFn: () => channelService.getChannel(channelId),
    refetchOnMount,
  });
}

/** Applies optimistic changes of following to the channel and to the user's role. */
export function useChannelView({ channel, viewerRole }: ChannelAnswer) {
  const { toggleFollow, isFollowing, followersCount } = useFollowing(channel.ID, channel, channel.askedAt);
  // A role that may edit posts is kept whatever the following state says. Otherwise isFollowing
  // alone decides, so the role changes together with the button, before a new answer arrives.
  const role = canEditPosts(viewerRole) ? viewerRole : isFollowing ? "subscriber" : undefined;
  const view: ChannelView = { channel: { ...channel, isFollowing, followersCount }, role };
  return { view, toggleFollow };
}
