import type { ChannelRole } from "./channelRecords";

type Role = ChannelRole | undefined;

/** The team: writes posts and sees unpublished ones. */
export const canEditPosts = (role: Role): boolean =>
  role === "owner" || role === "admin" || role === "editor";

/** Owner and admins: pin and publish posts, manage the team and the showcases. */
export const canModeratePosts = (role: Role): boolean => role === "owner" || role === "admin";
