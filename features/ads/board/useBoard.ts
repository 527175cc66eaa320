/*
 * Reads the ads of a tab and returns a query for paging together with one flat list. Category,
 * city and search go to the server, while the price is checked here once the pages are joined. The
 * own ads come in one request, wrapped as page 1 of 1 so that both kinds fit the same query.
 */
import { useTradition } from "core/godMode/useTradition";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { AdTab } from "../AdTabSwitcher";
import type { AdsPage } from "../adRecords";
import { adsKeys } from "../adsQueries";
import { type AdsQuery, adsService } from "../adsService";
import { type AdFilters, fitsPrice, writeFilters } from "../filters/adFilters";

/** The ads of a tab, page by page. Filters and search leave the own ads out. */
export function useBoard(tab: AdTab, filters: AdFilters, search: string) {
  const userId = useUserId();
  const tradition = useTradition();
  const wanted = writeFilters(filters);
  const board = [...adsKeys.board(userId), tab];
  // Holds what the request depends on. Filters and search stay out for the own tab, or typing
  // would read the same ads again. Prices aren't in wanted, so a new price filters the loaded ads
  // without a request.
  const queryKey = tab === "my" ? board : [...board, tradition, wanted, search];

  const query = useLongRead(
    {
      queryKey,
      queryFn: ({ pageParam: page }) =>
        tab === "my" ? readOwn() : readPage({ math: tradition, adType: tab, ...wanted, search, page }),
      ...countedPages,
      placeholderData: keepWhileTyping(queryKey),
    },
    adsKeys.board(userId),
  );
  // Placeholder pages belong to the former key, so no next page is offered until the pages of the
  // new one are there.
  return {
    query: { ...query, hasNextPage: query.hasNextPage && !query.isPlaceholderData },
    ads: query.data?.pages.flatMap(({ ads }) => ads).filter((ad) => tab === "my" || fitsPrice(ad, filters)),
  };
}

const readPage = (query: AdsQuery) => adsService.getAds({ ...query, limit: 10, status: "active" });

async function readOwn(): Promise<AdsPage> {
  const ads = await adsService.getMyAds();
  return { ads, page: 1, totalPages: 1 };
}
