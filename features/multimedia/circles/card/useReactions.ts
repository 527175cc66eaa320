import { useQueryClient } from "@tanstack/react-query";
import { useUserId } from "core/session/UserProvider";
import { useState } from "react";
import type { CircleInteractionResult } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import type { TimedCircle } from "../countdown";
import { videoCirclesService } from "../videoCirclesService";

const counts = { like: "likeCount", comment: "commentCount", chat: "chatCount" } as const;

/** What people do with circles: it counts on the card at once, until the server tells the true numbers. */
export function useReactions() {
  const userId = useUserId();
  const cache = useQueryClient();
  const [liked, setLiked] = useState<Record<number, boolean>>({});

  const change = (id: number, alter: (circle: TimedCircle) => Partial<TimedCircle>) =>
    cache.setQueriesData<TimedCircle[]>({ queryKey: circlesKeys.feeds(userId) }, (circles) =>
      circles?.map((circle) => (circle.id === id ? { ...circle, ...alter(circle) } : circle)),
    );
  const isLiked = ({ id, likedByUser = false }: TimedCircle) => liked[id] ?? likedByUser;
  const markLiked = (id: number, isLiked: boolean) => setLiked((now) => ({ ...now, [id]: isLiked }));

  /** Fails once what it changed is taken back, and nothing else. */
  const react = async (circle: TimedCircle, type: keyof typeof counts, words?: string) => {
    const { id } = circle;
    const count = counts[type];
    const isLike = type === "like";
    const wasLiked = isLike && isLiked(circle);
    const step = wasLiked ? -Math.min(1, circle.likeCount) : 1;
    const add = (number: number) => change(id, (now) => ({ [count]: now[count] + number }));
    add(step);
    if (isLike) markLiked(id, !wasLiked);
    const answer = await videoCirclesService
      .interact(id, type, isLike ? "toggle" : "add", words)
      .catch((error) => {
        add(-step);
        if (isLike) markLiked(id, wasLiked);
        throw error;
      });
    const { likedByUser, ...told } = answer;
    change(id, () => dropUnknown(told));
    if (likedByUser !== undefined) markLiked(id, likedByUser);
  };

  return { isLiked, react };
}

export type Reactions = ReturnType<typeof useReactions>;

const dropUnknown = (told: Partial<CircleInteractionResult>): Partial<TimedCircle> =>
  Object.fromEntries(Object.entries(told).filter(([, count]) => count !== undefined));
