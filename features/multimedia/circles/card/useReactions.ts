import { useInstantCount, useInstantValue } from "core/query/useInstantValue";
import type { VideoCircle } from "../circleRecords";
import { videoCirclesService } from "../videoCirclesService";

// What people do with a circle counts at once, wherever the circle is shown.

export function useLike({ id, likedByUser, likeCount, askedAt }: VideoCircle) {
  const toggleOnce = async () => (await videoCirclesService.toggleLike(id)).likedByUser;
  // The server turns over what it has: a touch whose answer was lost, or one on another device.
  const send = async (wanted: boolean) => {
    if ((await toggleOnce()) !== wanted) await toggleOnce();
  };
  const [isLiked, change] = useInstantValue(`circle like ${id}`, likedByUser, askedAt, send);
  const toggle = () => change(!isLiked);
  return { isLiked, count: likeCount + Number(isLiked) - Number(likedByUser), toggle };
}

/** A circle that is played from a post comes without its counts. */
export function useComments({
  id,
  authorId = 0,
  commentCount = 0,
  askedAt = 0,
}: Pick<VideoCircle, "id"> & Partial<VideoCircle>) {
  const [count, addOne] = useInstantCount(`circle comments ${id}`, commentCount, askedAt);
  const comment = async (words: string) => {
    await videoCirclesService.comment({ id, authorId }, words);
    addOne();
  };
  return { count, comment };
}

/** How often somebody has opened a chat with the author from here. */
export function useChats({ id, chatCount, askedAt }: VideoCircle) {
  const [count, addOne] = useInstantCount(`circle chats ${id}`, chatCount, askedAt);
  const countOne = async () => {
    await videoCirclesService.countChat(id);
    addOne();
  };
  return { count, countOne };
}
