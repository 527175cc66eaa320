import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { ChannelRole } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

export const useMembersKey = (channelId: number) =>
  [...channelsKeys.channel(useUserId(), channelId), "members"] as const;

/** The channel's team, loaded for its members only. */
export const useMembers = (channelId: number, viewerRole?: ChannelRole) =>
  useRead({
    queryKey: useMembersKey(channelId),
    queryFn: () => channelService.listMembers(channelId),
    enabled: canEditPosts(viewerRole),
    refetchOnMount: "always",
  });
