/*
 * Arranges what stands above the list of places: banner, search, quick filters, collections,
 * featured places and the list's heading. It keeps no state; values and queries come from the
 * screen, and changes go back through the callbacks. The selected slug is looked up in the loaded
 * collections, and the record found supplies the texts of the banner and the heading as well as
 * the highlighted card.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { SearchField } from "core/ui/SearchField";
import { SideBySide } from "core/ui/SideBySide";
import type { ReadQuery } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { DhamaCollection, DhamaFilterOptions, FoundPlace } from "../dhamaRecords";
import { PlaceCard } from "../PlaceCard";
import { Collections } from "./Collections";
import { Hero } from "./Hero";
import { QuickFilters, type QuickFilterValues } from "./QuickFilters";
import { FeaturedSkeleton } from "./skeletons";

interface Props {
  search: string;
  onSearch: (search: string) => void;
  /** Called when the search is submitted. */
  onSearched: () => void;
  /** Slug of the collection by which the places are filtered. */
  collection?: string;
  /**
   * Called without a slug to remove the collection filter.
   */
  onCollection: (slug?: string) => void;
  quick: QuickFilterValues;
  onQuick: (quick: QuickFilterValues) => void;
  /**
   * `isPending` is needed for the placeholder of the featured places, `isPlaceholderData` to mark
   * the search as busy while older results are still shown.
   */
  places: ReadQuery & { data?: { places: FoundPlace[] }; isPending: boolean; isPlaceholderData: boolean };
  collections: ReadQuery & { data?: { collections: DhamaCollection[] } };
  filters: ReadQuery & { data?: DhamaFilterOptions };
  onRetry: () => void;
}

/** Scrollable header of the list of places. */
export function HomeHead(props: Props) {
  const {
    search,
    onSearch,
    onSearched,
    collection,
    onCollection,
    quick,
    onQuick,
    places,
    collections,
    filters,
    onRetry,
  } = props;
  const { t } = useTranslation();
  // Undefined until the collections are loaded, and also if the slug is not among them, although
  // the places may already be filtered by it. The map button therefore passes on the slug and does
  // not depend on this record. `Collections` compares by identity, so this has to remain an
  // element of the loaded array.
  const active = collections.data?.collections.find(({ slug }) => slug === collection);
  // Taken from the places already loaded, without a request of its own, so search and filters
  // narrow the featured places too. If none remain, the part disappears; its placeholder is shown
  // only while the places are pending. The first one also lends the banner its picture if the
  // collection has none.
  const featured = places.data?.places.filter(({ isFeatured }) => isFeatured) ?? [];
  return (
    <View style={styles.head}>
      <Hero
        collection={active}
        picture={active?.heroImageUrl ?? featured[0]?.heroImageUrl}
        onMap={() => open("DhamaMap", collection ? { collectionSlug: collection } : undefined)}
      />
      <SearchField
        value={search}
        onSearch={onSearch}
        placeholder={t("dhama.searchPlaceholder")}
        onSubmit={onSearched}
        busy={places.isPlaceholderData}
      />
      <QuickFilters query={filters} values={quick} onChange={onQuick} onRetry={onRetry} />
      <Collections query={collections} active={active} onActive={onCollection} onRetry={onRetry} />
      {featured.length > 0 ? (
        <View style={styles.part}>
          <Text kind="heading">{t("dhama.featured")}</Text>
          <SideBySide gap={16}>
            {featured.map((place) => (
              <PlaceCard
                key={place.id}
                place={place}
                width={308}
                pictureHeight={180}
                onPress={() => open("HolyPlaceDetail", { slug: place.slug })}
              >
                <Text tone="secondary" lines={3}>
                  {place.shortDescription}
                </Text>
              </PlaceCard>
            ))}
          </SideBySide>
        </View>
      ) : places.isPending ? (
        <FeaturedSkeleton />
      ) : null}
      <View style={styles.heading}>
        <Text kind="heading">{active?.title ?? t("dhama.allPlaces")}</Text>
        {active?.description ? <Text tone="secondary">{active.description}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 24 },
  part: { gap: 12 },
  heading: { gap: 4 },
});
