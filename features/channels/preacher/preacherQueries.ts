import { ifThere } from "core/api/failure";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { Channel, PreacherProfile } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

const part = (name: string) => (userId: number | undefined, channelId: number) =>
  [...channelsKeys.channel(userId, channelId), name] as const;

/** Query keys of a preacher's page. */
export const preacherKeys = {
  roadmap: part("roadmap"),
  profile: part("preacher"),
  analytics: part("analytics"),
  live: part("live"),
  seminars: part("seminars"),
  questions: part("questions"),
};

/** Null until a profile exists. */
export const readPreacherProfile = async (channelId: number): Promise<PreacherProfile | null> =>
  (await ifThere(channelService.getPreacherProfile(channelId))) ?? null;

/** The current stop, then future and past ones. */
export const useRoadmap = (channelId: number) =>
  useRead({
    queryKey: preacherKeys.roadmap(useUserId(), channelId),
    queryFn: () => channelService.getRoadmap(channelId),
  });

export const usePreacherProfile = (channelId: number) =>
  useRead({
    queryKey: preacherKeys.profile(useUserId(), channelId),
    queryFn: () => readPreacherProfile(channelId),
  });

export const useAnalytics = (channelId: number) =>
  useRead({
    queryKey: preacherKeys.analytics(useUserId(), channelId),
    queryFn: () => channelService.getPreacherAnalytics(channelId),
  });

/**
 * The planned or running broadcast. Starts with the one from the channel's record, and is kept fresh because
 * broadcasts start and end while the screen is open.
 */
export function useLive({ ID, currentLiveSession }: Channel) {
  const { data = currentLiveSession, refetch } = useRead({
    queryKey: preacherKeys.live(useUserId(), ID),
    queryFn: () => channelService.getChannelLive(ID),
    staleTime: 0,
  });
  usePolling(refetch);
  return data;
}
