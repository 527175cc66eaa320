type UserId = number | undefined;

const channel = (userId: UserId, channelId: number) => [userId, "channels", "channel", channelId] as const;

/** Under which keys channels are kept, for those who change them. */
export const channelsKeys = {
  all: (userId: UserId) => [userId, "channels"] as const,
  /** The posts of all channels. */
  feed: (userId: UserId) => [userId, "channels", "feed"] as const,
  /** Those that somebody runs or helps to run. */
  mine: (userId: UserId) => [userId, "channels", "mine"] as const,
  /** Whatever a channel's own page shows. Pulling the page down reads it all again. */
  channel,
  record: (userId: UserId, channelId: number) => [...channel(userId, channelId), "record"] as const,
  showcases: (userId: UserId, channelId: number) => [...channel(userId, channelId), "showcases"] as const,
  posts: (userId: UserId, channelId: number) => [...channel(userId, channelId), "posts"] as const,
  comments: (userId: UserId, postId: number) => [userId, "channels", "comments", postId] as const,
};
