/*
 * Shows one holy place, found by its slug. The screen reads the record through a query and hands
 * pieces of it to the parts below, from introduction to linked pilgrimages. Until there is a
 * record, `ReadState` stands in for all of them, so the parts can rely on a loaded place. Parts
 * that show lists vanish when their list is empty, heading included.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { Button } from "core/ui/Button";
import { Chip } from "core/ui/Chip";
import { SideBySide } from "core/ui/SideBySide";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import MapIcon from "lucide-react-native/icons/map";
import { StyleSheet, View } from "react-native";
import { placeQuery, useGuideKey } from "../dhamaQueries";
import type { HolyPlace } from "../dhamaRecords";
import { getQuickFilterLabel } from "../filterLabels";
import { GuideScreen } from "../GuideScreen";
import { Chapters } from "./Chapters";
import { Sounds } from "./Sounds";
import { Yatras } from "./Yatras";

/** Details of a holy place. */
export default function HolyPlaceDetailScreen({ slug }: { slug: string }) {
  const { t } = useTranslation();
  // The guide key and the slug together select the record. `useGuideKey` is a hook, so it has to
  // be called on each render, before any branching.
  const query = useRead(placeQuery(useGuideKey(), slug));
  // Undefined until a record is there. The header therefore uses `place?.title`, while the content
  // below tests `place` once.
  const place = query.data;
  return (
    <GuideScreen title={t("dhama.placeDetailTitle")} name={place?.title} scroll>
      {place ? (
        <>
          <Introduction place={place} />
          <InCollections collections={place.collections} />
          <Button
            kind="secondary"
            icon={MapIcon}
            title={t("dhama.openMap")}
            onPress={() => open("DhamaMap")}
          />
          <Gallery pictures={place.gallery} />
          <Chapters place={place} />
          <Sounds sounds={place.linkedMedia} />
          <Yatras yatras={place.linkedYatras} />
        </>
      ) : (
        <ReadState query={query} />
      )}
    </GuideScreen>
  );
}

/**
 * The picture is optional, but the title and the line below it are always rendered.
 */
function Introduction({ place }: { place: HolyPlace }) {
  const { find } = useTranslation();
  const { title, city, state, placeType, shortDescription, heroImageUrl } = place;
  // An empty place type stays empty instead of being looked up, and `filter(Boolean)` then drops
  // it along with a missing city or state. A place with the city "Vrindavan", no state and the
  // kind "Temple" gives "Vrindavan · Temple", without a stray separator.
  const kind = placeType && getQuickFilterLabel("placeType", placeType, find);
  return (
    <>
      {heroImageUrl ? <Image source={heroImageUrl} style={styles.hero} transition={200} alt="" /> : null}
      <View style={styles.texts}>
        <Text kind="display">{title}</Text>
        <Text kind="label" tone="secondary">
          {[city, state, kind].filter(Boolean).join(" · ")}
        </Text>
        <Text style={styles.lead}>{shortDescription}</Text>
      </View>
    </>
  );
}

/**
 * Each chip opens its collection by slug, while the id serves as the React key.
 */
function InCollections({ collections }: Pick<HolyPlace, "collections">) {
  const { t } = useTranslation();
  if (collections.length === 0) return null;
  return (
    <View style={styles.part}>
      <Text kind="heading">{t("dhama.collections")}</Text>
      <View style={styles.chips}>
        {collections.map(({ id, slug, title }) => (
          <Chip key={id} title={title} onPress={() => open("DhamaCollectionDetail", { slug })} />
        ))}
      </View>
    </View>
  );
}

function Gallery({ pictures }: { pictures: string[] }) {
  // Avoids an empty `SideBySide`, which would still be a child of the screen.
  if (pictures.length === 0) return null;
  return (
    <SideBySide>
      {pictures.map((picture, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pictures may repeat
        <Image key={index} source={picture} style={styles.picture} transition={150} alt="" />
      ))}
    </SideBySide>
  );
}

/**
 * Gallery pictures have a fixed size, so the row doesn't shift while they load.
 */
const styles = StyleSheet.create({
  hero: { height: 240, borderRadius: 28 },
  texts: { gap: 6 },
  lead: { fontSize: 18, lineHeight: 27, marginTop: 4 },
  part: { gap: 8 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  picture: { width: 180, height: 120, borderRadius: 18 },
});
