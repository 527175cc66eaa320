import { type InfiniteData, type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { Ad, AdsPage } from "./adRecords";
import { adsService } from "./adsService";

type UserId = number | undefined;

/** Under which keys ads and festivals are kept, for those who change them. */
export const adsKeys = {
  /** An ad is seen in so many places that its change concerns them all, festivals too. */
  all: (userId: UserId) => [userId, "ads"] as const,
  /** The board, whatever is looked for on it, one's own ads too. */
  board: (userId: UserId) => [userId, "ads", "board"] as const,
  page: (userId: UserId, adId: number) => [userId, "ads", "page", adId] as const,
  festivals: (userId: UserId) => [userId, "ads", "festivals"] as const,
};

/** One ad. Whoever comes from the board sees at once what stood there. */
export function useAd(adId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: adsKeys.page(userId, adId),
    queryFn: () => adsService.getAd(adId),
    placeholderData: () =>
      cache
        .getQueriesData<InfiniteData<AdsPage>>({ queryKey: adsKeys.board(userId) })
        .flatMap(([, board]) => board?.pages.flatMap(({ ads }) => ads) ?? [])
        .find(({ ID }) => ID === adId),
  });
}

/** Marks an ad wherever it stands, without reading all of that again. */
export function markFavorite(cache: QueryClient, userId: UserId, adId: number, isFavorite: boolean) {
  const mark = (ad: Ad): Ad => (ad.ID === adId ? { ...ad, isFavorite } : ad);
  cache.setQueriesData<InfiniteData<AdsPage>>(
    { queryKey: adsKeys.board(userId) },
    (board) =>
      board && { ...board, pages: board.pages.map((page) => ({ ...page, ads: page.ads.map(mark) })) },
  );
  cache.setQueryData<Ad>(adsKeys.page(userId, adId), (ad) => ad && mark(ad));
}
