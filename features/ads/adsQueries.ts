import { useQueryClient } from "@tanstack/react-query";
import { findInLists } from "core/query/findInLists";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { AdsPage } from "./adRecords";
import { adsService } from "./adsService";

type UserId = number | undefined;

/** Query keys. What changes an ad invalidates `all`. */
export const adsKeys = {
  all: (userId: UserId) => [userId, "ads"] as const,
  /** Every list of ads, with any filters. */
  board: (userId: UserId) => [userId, "ads", "board"] as const,
  page: (userId: UserId, adId: number) => [userId, "ads", "page", adId] as const,
};

/** One ad. While it loads, the page shows the record from the list. */
export function useAd(adId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: adsKeys.page(userId, adId),
    queryFn: () => adsService.getAd(adId),
    placeholderData: () =>
      findInLists(cache, adsKeys.board(userId), ({ ads }: AdsPage) => ads.find(({ ID }) => ID === adId)),
  });
}
