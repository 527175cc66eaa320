/*
 * Shows the festivals' feed page by page and, while isFiltering is set, the sheet of filters with
 * it. Filters and the sheet's state live in the choice passed in, the search text with the parent.
 * Both are part of the query's key, so a change of either reads from page 1.
 */
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { adsKeys } from "../../adsQueries";
import { adsService } from "../../adsService";
import { type FestivalChoice, noFeedFilters } from "../useFestivalChoice";
import { FeedFiltersSheet } from "./FeedFiltersSheet";
import { FestivalFeedList } from "./FestivalFeedList";

interface Props {
  choice: FestivalChoice;
  search: string;
  onClearSearch: () => void;
}

/** What is celebrated now and soon. */
export function FeedView({ choice, search, onClearSearch }: Props) {
  const { filters, isFiltering, change } = choice;
  // The city has to follow the spread, which would otherwise put "" back in place of undefined.
  const wanted = { search: search || undefined, ...filters, city: filters.city || undefined };
  const feed = useReadPages({
    queryKey: [...adsKeys.festivals(useUserId()), "feed", wanted],
    queryFn: ({ pageParam: page }) =>
      adsService.getFestivalFeed({ ...wanted, includeSadhu: true, page, limit: 20 }),
    initialPageParam: 1,
    // Page 2 of 3 leads to 3, and page 3 of 3 to undefined, which ends the list. So does a total
    // of 0.
    getNextPageParam: ({ page, totalPages }) => (page < totalPages ? page + 1 : undefined),
  });
  const isNarrowed = search !== "" || JSON.stringify(filters) !== JSON.stringify(noFeedFilters);
  // Clears search and filters together, since either may be what left the list empty.
  const reset = () => {
    onClearSearch();
    change({ filters: noFeedFilters });
  };
  return (
    <>
      <FestivalFeedList
        query={feed}
        items={feed.data?.pages.flatMap(({ items }) => items)}
        onResetFilters={isNarrowed ? reset : undefined}
      />
      {isFiltering ? (
        <FeedFiltersSheet
          filters={filters}
          search={search}
          onApply={(filters) => change({ filters, isFiltering: false })}
          onClose={() => change({ isFiltering: false })}
        />
      ) : null}
    </>
  );
}
