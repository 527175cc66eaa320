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

/** The heading of the places stays in sight above them. */
const headingSpace = 64;

/** The guide of holy places: what there is, and ways to find what calls. */
export default function DhamaHomeScreen({ collectionSlug }: { collectionSlug?: string }) {
  const { t } = useTranslation();
  const guide = useGuideKey();
  const [search, setSearch] = useState("");
  const [collection, setCollection] = useState(collectionSlug || undefined);
  const [quick, setQuick] = useState<QuickFilterValues>({});
  const list = useRef<FlashListRef<FoundPlace>>(null);
  useOpenedCollection(collectionSlug, (slug) => {
    setSearch("");
    setQuick({});
    setCollection(slug);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  });

  const places = useRead(placesQuery(guide, { search, collection, ...quick }));
  const collections = useRead(collectionsQuery(guide));
  const filters = useRead(filtersQuery(guide));
  const reload = () => Promise.all([places.refetch(), collections.refetch(), filters.refetch()]);
  const clear = () => {
    setSearch("");
    setCollection(undefined);
    setQuick({});
  };
  const showFound = () => {
    const head = list.current?.getFirstItemOffset() ?? 0;
    list.current?.scrollToOffset({ offset: Math.max(head - headingSpace, 0), animated: true });
  };
  const showWhenFound = useSoughtPlaces(places, showFound);
  const isFiltered = search !== "" || !!collection || Object.values(quick).some(Boolean);

  return (
    <GuideScreen title={t("dhama.homeTitle")}>
      <PagedList
        scroller={list}
        // A failure has words of its own below.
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
              showWhenFound(!!slug);
            }}
            quick={quick}
            onQuick={(values) => {
              setQuick(values);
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

/** Whoever has chosen a filter wants to see what it finds, and what stood there before isn't it. */
function useSoughtPlaces({ isPlaceholderData, isFetched }: UseQueryResult, show: () => void) {
  const [isSought, setSought] = useState(false);
  const isFound = isSought && isFetched && !isPlaceholderData;
  const follow = useEffectEvent(() => {
    setSought(false);
    show();
  });
  useEffect(() => {
    if (isFound) follow();
  }, [isFound]);
  return setSought;
}

/** Shows all of the collection that the guide is opened with, each time: the parameter leaves the route with it. */
function useOpenedCollection(slug: string | undefined, onOpen: (slug: string) => void) {
  const { setParams } = useNavigation();
  const follow = useEffectEvent((opened: string) => {
    onOpen(opened);
    setParams({ collectionSlug: undefined } as never);
  });
  useEffect(() => {
    if (slug) follow(slug);
  }, [slug]);
}
