import { getMediaUrl } from "core/api/media";
import { flag, id, type Json, number, oneOf, text } from "core/api/records";
import { nextMoment } from "core/query/useInstantValue";

export const circleStatuses = ["active", "expired", "deleted"] as const;
export type CircleStatus = (typeof circleStatuses)[number];

/** A short video that is shown round, for as long as it lasts. */
export type VideoCircle = ReturnType<typeof readCircle>;
export const readCircle = (circle: Json, hearts: number[] = [], askedAt = nextMoment()) => ({
  id: id(circle.id),
  authorId: id(circle.authorId),
  mediaUrl: getMediaUrl(text(circle.mediaUrl)) ?? "",
  thumbnailUrl: getMediaUrl(text(circle.thumbnailUrl)) ?? "",
  city: text(circle.city),
  /** The tradition under which it was published, "" for none. */
  matha: text(circle.matha),
  category: text(circle.category),
  likeCount: number(circle.likeCount),
  commentCount: number(circle.commentCount),
  /** How often somebody opened a chat with its author from here. */
  chatCount: number(circle.chatCount),
  /** Whether the reader has given it a heart. */
  likedByUser: flag(circle.likedByUser ?? hearts.includes(id(circle.id))),
  /** How long it lasts, counted when the server answered. */
  remainingSec: circle.remainingSec == null ? undefined : number(circle.remainingSec),
  status: oneOf(circle.status, circleStatuses) ?? "active",
  /** Somebody has paid for it to be seen more. */
  premiumBoostActive: flag(circle.premiumBoostActive),
  expiresAt: text(circle.expiresAt),
  durationSec: number(circle.durationSec),
  createdAt: text(circle.createdAt),
  /** When the server was asked, for `useInstantValue`. */
  askedAt,
});

/** What somebody can pay for, so that a circle is seen more. */
export type VideoTariff = ReturnType<typeof readVideoTariff>;
export const readVideoTariff = (tariff: Json) => ({
  id: id(tariff.ID ?? tariff.id),
  code: text(tariff.code),
  priceQmx: number(tariff.priceQmx),
  durationMinutes: number(tariff.durationMinutes),
  isActive: flag(tariff.isActive),
  updatedAt: text(tariff.UpdatedAt ?? tariff.updatedAt),
});

/** The circle's counts after somebody has liked it, say. What the server left out is missing here too. */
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
