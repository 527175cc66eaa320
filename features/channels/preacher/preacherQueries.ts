import { channelsKeys } from "../channelsQueries";

/** Under which keys a preacher's page keeps its parts. */
export const preacherKeys = {
  roadmap: (userId: number | undefined, channelId: number) =>
    [...channelsKeys.channel(userId, channelId), "roadmap"] as const,
  profile: (userId: number | undefined, channelId: number) =>
    [...channelsKeys.channel(userId, channelId), "preacher"] as const,
};
