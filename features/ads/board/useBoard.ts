import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { usePlaceNames } from "core/location/placeNames";
import { useLongRead } from "core/query/useLongRead";
import { useUserId } from "core/session/UserProvider";
import type { AdTab } from "../AdTabSwitcher";
import type { AdsPage } from "../adRecords";
import { adsKeys } from "../adsQueries";
import { type AdsQuery, adsService } from "../adsService";
import { type AdFilters, writeFilters } from "../filters/adFilters";

/** The ads of one tab. Filters and search are for those of others. */
export function useBoard(tab: AdTab, filters: AdFilters, search: string) {
  const userId = useUserId();
  const { activeMathId } = useGodModeFilters();
  const names = usePlaceNames();
  const wanted = writeFilters({ ...filters, city: names.keep(filters.city.trim()) });
  const place = [...adsKeys.board(userId), tab, ...(tab === "my" ? [] : [activeMathId, wanted])];

  const query = useLongRead(
    {
      queryKey: tab === "my" ? place : [...place, search],
      queryFn: ({ pageParam: page }) =>
        tab === "my" ? readOwn() : readPage({ adType: tab, ...wanted, search, page }),
      initialPageParam: 1,
      getNextPageParam: ({ page, totalPages }) => (page < totalPages ? page + 1 : undefined),
      // What was found so far stays until the ads for the next letters come. Another tab begins anew.
      placeholderData: (found, before) => (isSame(before?.queryKey.slice(0, -1), place) ? found : undefined),
    },
    adsKeys.board(userId),
  );
  return {
    query: { ...query, hasNextPage: query.hasNextPage && !query.isPlaceholderData },
    ads: query.data?.pages.flatMap(({ ads }) => ads),
  };
}

const readPage = (query: AdsQuery) => adsService.getAds({ ...query, limit: 10, status: "active" });

async function readOwn(): Promise<AdsPage> {
  const ads = await adsService.getMyAds();
  return { ads, total: ads.length, page: 1, totalPages: 1 };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
