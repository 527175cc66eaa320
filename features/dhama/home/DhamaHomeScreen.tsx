/*
 * Holds the search text, the selected collection and the quick filters, and requests the places
 * that match them. `HomeHead` shows these values and reports changes, which update the state here
 * and thereby the query. Choosing a filter also asks for a scroll to the results, which waits
 * until the new places have arrived. A collection given by the route replaces the current filters
 * and is then removed from the route's parameters.
 */
import { useNavigation } from "@react-navigation/native";
import type { UseQueryResult } from "@tanstack/react-query";
import type { FlashListRef } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { PagedList } from "core/ui/PagedList";
import { Text } from "core/ui/Text";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useWindowDimensions } from "react-native";
import { collectionsQuery, filtersQuery, placesQuery, useGuideKey } from "../dhamaQueries";
import type { FoundPlace } from "../dhamaRecords";
import { NotLoaded } from "../GuidePart";
import { GuideScreen } from "../GuideScreen";
import { PlaceCard } from "../PlaceCard";
import { HomeHead } from "./HomeHead";
import { NothingFound } from "./NothingFound";
import type { QuickFilterValues } from "./QuickFilters";
import { PlacesSkeleton } from "./skeletons";

/** Height of the list's heading, which stays visible after scrolling to the results. */
const headingSpace = 64;

/** Start screen of the guide of holy places, with search and filters. */
export default function DhamaHomeScreen({ collectionSlug }: { collectionSlug?: string }) {
  const { t } = useTranslation();
  const guide = useGuideKey();
  const [search, setSearch] = useState("");
  // Starting with the route's collection makes the first request a filtered one. An empty slug
  // counts as no collection.
  const [collection, setCollection] = useState(collectionSlug || undefined);
  const [quick, setQuick] = useState<QuickFilterValues>({});
  const list = useRef<FlashListRef<FoundPlace>>(null);
  // Places have to match all filters, so an old search or quick filter could hide places of the
  // newly opened collection. Both are cleared before it is selected.
  useOpenedCollection(collectionSlug, (slug) => {
    setSearch("");
    setQuick({});
    setCollection(slug);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  });

  const places = useRead(placesQuery(guide, { search, collection, ...quick }));
  const collections = useRead(collectionsQuery(guide));
  const filters = useRead(filtersQuery(guide));
  // Retrying loads all three queries again, whichever of them failed.
  const reload = () => Promise.all([places.refetch(), collections.refetch(), filters.refetch()]);
  const clear = () => {
    setSearch("");
    setCollection(undefined);
    setQuick({});
  };
  const showFound = () => {
    // The offset of the first item is the height of the header above it. With an offset of 900 the
    // list scrolls to 836, which leaves the 64 points of the heading visible; with 40 it scrolls
    // to 0 rather than to a negative offset.
    const head = list.current?.getFirstItemOffset() ?? 0;
    list.current?.scrollToOffset({ offset: Math.max(head - headingSpace, 0), animated: true });
  };
  // Takes true to scroll once the results are there, or false to give up a scroll that is still
  // awaited.
  const showWhenFound = useScrollToResults(places, showFound);
  // Unselected quick filters can remain as keys with the value undefined, so the values are
  // tested, not the keys.
  const isFiltered = search !== "" || !!collection || Object.values(quick).some(Boolean);

  return (
    <GuideScreen title={t("dhama.homeTitle")}>
      <PagedList
        scroller={list}
        // The error is shown by `empty` below.
        query={{ ...places, isError: false, refetch: reload }}
        items={places.data?.places}
        renderItem={(place) => (
          <PlaceCard
            place={place}
            pictureHeight={190}
            onPress={() => open("HolyPlaceDetail", { slug: place.slug })}
          >
            <Text tone="secondary" lines={3}>
              {place.shortDescription}
            </Text>
          </PlaceCard>
        )}
        columns={Math.max(Math.floor(useWindowDimensions().width / 380), 1)}
        gap={16}
        header={
          <HomeHead
            search={search}
            onSearch={setSearch}
            onSearched={showFound}
            collection={collection}
            onCollection={(slug) => {
              setCollection(slug);
              // Removing the filter passes false, so the user stays at the cards instead of being
              // moved to the list.
              showWhenFound(!!slug);
            }}
            quick={quick}
            onQuick={(values) => {
              setQuick(values);
              // Clearing one quick filter still scrolls if another one remains set.
              showWhenFound(Object.values(values).some(Boolean));
            }}
            places={places}
            collections={collections}
            filters={filters}
            onRetry={() => void reload()}
          />
        }
        loading={<PlacesSkeleton />}
        empty={
          places.isError ? (
            <NotLoaded name="home" onRetry={() => void reload()} />
          ) : (
            <NothingFound onClear={isFiltered ? clear : undefined} onRetry={() => void reload()} />
          )
        }
      />
    </GuideScreen>
  );
}

/** Scrolls to the results after a filter was selected, once they have replaced the previous ones. */
function useScrollToResults({ isPlaceholderData, isFetched }: UseQueryResult, show: () => void) {
  const [isSought, setSought] = useState(false);
  // While the previous places stand in for the new ones, `isPlaceholderData` is true and the
  // scroll waits. If the results are already cached, it follows at once.
  const isFound = isSought && isFetched && !isPlaceholderData;
  // As an effect event it calls the latest `show` without being a dependency of the effect.
  // Resetting the flag makes the scroll happen once per choice, so a later refetch does not move
  // the list.
  const follow = useEffectEvent(() => {
    setSought(false);
    show();
  });
  useEffect(() => {
    if (isFound) follow();
  }, [isFound]);
  return setSought;
}

/** Selects the collection from the route's parameter, then removes the parameter so that it takes effect once. */
function useOpenedCollection(slug: string | undefined, onOpen: (slug: string) => void) {
  const { setParams } = useNavigation();
  // Removing the parameter runs the effect again with undefined, which does nothing. It also lets
  // the same collection be opened again later: without it the slug would not change and the effect
  // would not run.
  const follow = useEffectEvent((opened: string) => {
    onOpen(opened);
    setParams({ collectionSlug: undefined } as never);
  });
  useEffect(() => {
    if (slug) follow(slug);
  }, [slug]);
}
