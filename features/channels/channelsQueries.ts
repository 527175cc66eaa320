type UserId = number | undefined;

const channel = (userId: UserId, channelId: number) => [userId, "channels", "channel", channelId] as const;

/** Query keys of the channels area. */
export const channelsKeys = {
  all: (userId: UserId) => [userId, "channels"] as const,
  /** Posts of all channels. */
  feed: (userId: UserId) => [userId, "channels", "feed"] as const,
  /** Channels where the user is in the team. */
  mine: (userId: UserId) => [userId, "channels", "mine"] as const,
  /** Prefix of everything that a channel's page shows. Pull to refresh reloads all of it. */
  channel,
  record: (userId: UserId, channelId: number) => [...channel(userId, channelId), "record"] as const,
  showcases: (userId: UserId, channelId: number) => [...channel(userId, channelId), "showcases"] as const,
  posts: (userId: UserId, channelId: number) => [...channel(userId, channelId), "posts"] as const,
  comments: (userId: UserId, postId: number) => [userId, "channels", "comments", postId] as const,
};
