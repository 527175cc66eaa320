import { useInstantCount } from "core/query/useInstantValue";
import type { ChannelPost } from "../channelRecords";

/** Number of comments, including ones just written on this device. */
export const useCommentCount = ({ ID, comments, askedAt }: ChannelPost) =>
  useInstantCount(`comments ${ID}`, comments, askedAt);

export const useViewCount = ({ ID, views, askedAt }: ChannelPost) =>
  useInstantCount(`views ${ID}`, views, askedAt);
