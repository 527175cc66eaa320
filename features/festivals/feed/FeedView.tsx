/*
 * Connects the feed with its filters. The filters live in choice and the search text in the
 * parent; both enter the query key and the request, so a change of either reads another feed. The
 * loaded pages are flattened into one list, and the sheet hands its filters back through change,
 * which also closes it.
 */
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { festivalsKey, festivalsService } from "../festivalsService";
import { type FestivalChoice, noFeedFilters } from "../useFestivalChoice";
import { FeedFiltersSheet } from "./FeedFiltersSheet";
import { FestivalFeedList } from "./FestivalFeedList";

interface Props {
  choice: FestivalChoice;
  search: string;
  onClearSearch: () => void;
}

/** Current and coming festivals. */
export function FeedView({ choice, search, onClearSearch }: Props) {
  const { filters, isFiltering, change } = choice;
  const { city, ...others } = filters;
  const wanted = { search: search || undefined, city: city || undefined, ...others, includeSadhu: true };
  const all = [...festivalsKey(useUserId()), "feed"];
  const queryKey = [...all, filters, search];
  const feed = useLongRead(
    {
      queryKey,
      queryFn: ({ pageParam: page }) => festivalsService.getFestivalFeed({ ...wanted, page, limit: 20 }),
      ...countedPages,
      placeholderData: keepWhileTyping(queryKey),
    },
    all,
  );
  // Compares the filters by value through their JSON, which needs the same order of keys in both.
  // The spread that the sheet uses for its changes keeps that order.
  const isNarrowed = search !== "" || JSON.stringify(filters) !== JSON.stringify(noFeedFilters);
  // Clears two owners: the search belongs to the parent, the filters to choice.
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
