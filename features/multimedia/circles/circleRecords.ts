import { getMediaUrl } from "core/api/media";
import { flag, id, type Json, number, oneOf, text } from "core/api/records";

export const circleStatuses = ["active", "expired", "deleted"] as const;
export type CircleStatus = (typeof circleStatuses)[number];

/** A short video that is shown until it expires. */
export type VideoCircle = ReturnType<typeof readCircle>;
export const readCircle = (circle: Json, askedAt: number, hearts: number[] = []) => ({
  id: id(circle.id),
  authorId: id(circle.authorId),
  mediaUrl: getMediaUrl(text(circle.mediaUrl)) ?? "",
  thumbnailUrl: getMediaUrl(text(circle.thumbnailUrl)) ?? "",
  city: text(circle.city),
  /** Tradition under which it was published, or "". */
  matha: text(circle.matha),
  category: text(circle.category),
  likeCount: number(circle.likeCount),
  commentCount: number(circle.commentCount),
  /** How often users have opened a chat with the author from this circle. */
  chatCount: number(circle.chatCount),
  /** Whether the current user likes it. */
  likedByUser: hearts.includes(id(circle.id)),
  /** Seconds until it expires, at the time of the response. */
  remainingSec: circle.remainingSec == null ? undefined : number(circle.remainingSec),
  status: oneOf(circle.status, circleStatuses) ?? "active",
  /** Whether a boost has been bought for it. */
  premiumBoostActive: flag(circle.premiumBoostActive),
  expiresAt: text(circle.expiresAt),
  durationSec: number(circle.durationSec),
  createdAt: text(circle.createdAt),
  /** From `withRequestTime`, for `useInstantValue`. */
  askedAt,
});

/** A paid boost that shows a circle to more users. */
export type VideoTariff = ReturnType<typeof readVideoTariff>;
export const readVideoTariff = (tariff: Json) => ({
  id: id(tariff.ID ?? tariff.id),
  code: text(tariff.code),
  priceQmx: number(tariff.priceQmx),
  durationMinutes: number(tariff.durationMinutes),
  isActive: flag(tariff.isActive),
  updatedAt: text(tariff.UpdatedAt ?? tariff.updatedAt),
});

/** Counts after an interaction. Undefined if the server omits them. */
export type CircleInteractionResult = ReturnType<typeof readInteraction>;
export function readInteraction(answer: Json) {
  const count = (name: string) => (answer[name] == null ? undefined : number(answer[name]));
  return {
    likeCount: count("likeCount"),
    commentCount: count("commentCount"),
    chatCount: count("chatCount"),
    likedByUser: answer.likedByUser == null ? undefined : flag(answer.likedByUser),
  };
}
