type UserId = number | undefined;

/** Under which keys channels are kept, for those who change them. */
export const channelsKeys = {
  all: (userId: UserId) => [userId, "channels"] as const,
  /** The posts of all channels. */
  feed: (userId: UserId) => [userId, "channels", "feed"] as const,
  /** Those that somebody runs or helps to run. */
  mine: (userId: UserId) => [userId, "channels", "mine"] as const,
  /** Whatever a channel's own page shows. */
  channel: (userId: UserId, channelId: number) => [userId, "channels", "channel", channelId] as const,
  comments: (userId: UserId, postId: number) => [userId, "channels", "comments", postId] as const,
};
