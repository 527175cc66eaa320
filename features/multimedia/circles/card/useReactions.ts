import { useInstantCount, useInstantValue } from "core/query/useInstantValue";
import type { VideoCircle } from "../circleRecords";
import { videoCirclesService } from "../videoCirclesService";

// Reactions are optimistic updates, shared by all places that show the circle.

export function useLike({ id, likedByUser, likeCount, askedAt }: VideoCircle) {
  // Of all likes only the user's own is optimistic.
  const known = likeCount - Number(likedByUser);
  const [others, , renewOthers] = useInstantCount(`others who like circle ${id}`, known, askedAt);
  const toggleOnce = async () => {
    const answer = await videoCirclesService.toggleLike(id);
    if (answer.likeCount !== undefined) renewOthers(answer.likeCount - Number(answer.likedByUser));
    return answer.likedByUser;
  };
  // The server toggles its own state, which may differ after a lost response or a like on another device: then toggle
  // again.
  const send = async (wanted: boolean) => {
    if ((await toggleOnce()) !== wanted) await toggleOnce();
  };
  const [isLiked, change] = useInstantValue(`circle like ${id}`, likedByUser, askedAt, send);
  const toggle = () => change(!isLiked);
  return { isLiked, count: Math.max(0, others + Number(isLiked)), toggle };
}

/** A circle that is played from a post has no counts. */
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

/** Counts how often users have opened a chat with the author from this circle. */
export function useChats({ id, chatCount, askedAt }: VideoCircle) {
  const [count, addOne] = useInstantCount(`circle chats ${id}`, chatCount, askedAt);
  const countOne = async () => {
    await videoCirclesService.countChat(id);
    addOne();
  };
  return { count, countOne };
}
