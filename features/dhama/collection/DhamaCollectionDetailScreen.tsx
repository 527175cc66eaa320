/*
 * Shows one collection of places, found by its slug. A single query feeds the title bar, the head
 * and the places, while GuidePart covers loading and failure. The buttons and cards lead on to
 * other screens and pass only slugs, so those screens get no place or collection data from here.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { Button } from "core/ui/Button";
import { Chip } from "core/ui/Chip";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import MapIcon from "lucide-react-native/icons/map";
import { StyleSheet, View } from "react-native";
import { collectionQuery, useGuideKey } from "../dhamaQueries";
import type { DhamaCollection } from "../dhamaRecords";
import { GuidePart } from "../GuidePart";
import { GuideScreen } from "../GuideScreen";
import { PlaceCard } from "../PlaceCard";
import { CollectionHead } from "./CollectionHead";
import { CollectionSkeleton } from "./CollectionSkeleton";

/**
 * Asks only for a slug, so the chips, the lead card and the list can all pass their place as it
 * is.
 */
const openPlace = ({ slug }: { slug: string }) => open("HolyPlaceDetail", { slug });

/** An edited collection of holy places. */
export default function DhamaCollectionDetailScreen({ slug }: { slug: string }) {
  const { t } = useTranslation();
  // The guide's key holds the user and the language, so a change of either reads the collection
  // under another key.
  const collection = useRead(collectionQuery(useGuideKey(), slug));
  // GuidePart's children are created before it decides whether to show them, so they need their
  // own check that the data is there.
  return (
    <GuideScreen title={t("dhama.collectionDetailTitle")} name={collection.data?.title} scroll>
      <GuidePart name="collection" query={collection} loading={<CollectionSkeleton />}>
        {collection.data ? (
          <>
            <CollectionHead collection={collection.data} />
            <CollectionButtons slug={slug} />
            <Places places={collection.data.places} />
          </>
        ) : null}
      </GuidePart>
    </GuideScreen>
  );
}

/**
 * Both buttons pass the same parameter to different screens, one for the list and one for the map.
 * They are shown even if the collection has no places.
 */
function CollectionButtons({ slug }: { slug: string }) {
  const { t } = useTranslation();
  return (
    <View style={styles.part}>
      <Button
        title={t("dhama.showCollectionPlaces")}
        onPress={() => open("DhamaHome", { collectionSlug: slug })}
      />
      <Button
        kind="secondary"
        icon={MapIcon}
        title={t("dhama.openCollectionMap")}
        onPress={() => open("DhamaMap", { collectionSlug: slug })}
      />
    </View>
  );
}

function Places({ places }: Pick<DhamaCollection, "places">) {
  const { t } = useTranslation();
  // The first featured place leads, or the first of all if none is featured: with A, B and C, of
  // which B and C are featured, it is B. An empty collection has no lead, which hides the chips
  // and the lead card and selects the text for an empty collection. The lead isn't removed from
  // the list below, so it appears there again, with a star if featured.
  const lead = places.find(({ isFeatured }) => isFeatured) ?? places[0];
  return (
    <>
      {lead ? (
        <>
          <View style={styles.part}>
            <Text kind="heading">{t("dhama.quickAccess")}</Text>
            <SideBySide gap={8}>
              {places.map((place) => (
                <Chip key={place.id} title={place.title} onPress={() => openPlace(place)} />
              ))}
            </SideBySide>
          </View>
          <View style={styles.part}>
            <Text kind="heading">{t("dhama.collectionLead")}</Text>
            <PlaceCard place={lead} pictureHeight={168} onPress={() => openPlace(lead)}>
              <Text kind="strong" tone="accent">
                {t("dhama.openPlace")}
              </Text>
            </PlaceCard>
          </View>
        </>
      ) : null}
      <View style={styles.heading}>
        <Text kind="heading">{t("dhama.collectionPlaces", { count: places.length })}</Text>
        <Text tone="secondary">{t(lead ? "dhama.collectionPlacesHint" : "dhama.collectionEmpty")}</Text>
      </View>
      {places.map((place) => (
        <PlaceCard
          key={place.id}
          place={place}
          pictureHeight={156}
          hasStar
          onPress={() => openPlace(place)}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  part: { gap: 10, marginTop: 4 },
  heading: { gap: 4, marginTop: 4 },
});
