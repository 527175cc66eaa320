import { useInstantCount } from "core/query/useInstantValue";
import type { ChannelPost } from "../channelRecords";

/** How many comments a post has, those included that were just written here. */
export const useCommentCount = ({ ID, comments, askedAt }: ChannelPost) =>
  useInstantCount(`comments ${ID}`, comments, askedAt);

export const useViewCount = ({ ID, views, askedAt }: ChannelPost) =>
  useInstantCount(`views ${ID}`, views, askedAt);
