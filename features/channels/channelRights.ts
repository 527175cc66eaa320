import type { ChannelRole } from "./channelRecords";

type Role = ChannelRole | undefined;

/** The team: writes posts, and sees those that aren't out yet. */
export const canEditPosts = (role: Role): boolean =>
  role === "owner" || role === "admin" || role === "editor";

/** Those who lead a channel: what it pins and publishes, who helps, and what it sells. */
export const canModeratePosts = (role: Role): boolean => role === "owner" || role === "admin";
