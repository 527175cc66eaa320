/*
 * Draws the top of a collection's page: a picture, the texts and three counts. The counts are
 * worked out from the places on each render, so they agree with the list the collection carries.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import type { DhamaCollection } from "../dhamaRecords";

/** Description of a collection, with the number of its places. */
export function CollectionHead({ collection }: { collection: DhamaCollection }) {
  const { t } = useTranslation();
  const { title, description, heroImageUrl, places } = collection;
  // Counts different states and skips places without one: "A", "A", "" and "B" give 2. Names are
  // compared exactly, so two spellings of a state count as two regions.
  const regions = new Set(places.map(({ state }) => state).filter(Boolean)).size;
  const featured = places.filter(({ isFeatured }) => isFeatured).length;
  // `as const` keeps the names as literal types for the translation keys `dhama.stats.places`,
  // `dhama.stats.regions` and `dhama.stats.featured`.
  const counts = [
    { name: "places", count: places.length },
    { name: "regions", count: regions },
    { name: "featured", count: featured },
  ] as const;
  // Used above the title and, if there is no picture, also in the card that takes its place. That
  // card shares the `hero` style, so the height is 220 either way.
  const label = (
    <Text kind="label" tone="accent" style={styles.label}>
      {t("dhama.collectionLabel")}
    </Text>
  );
  return (
    <>
      {heroImageUrl ? (
        <Image source={heroImageUrl} style={styles.hero} transition={150} alt="" />
      ) : (
        <Card style={[styles.hero, styles.plain]}>
          {label}
          <Text kind="display">{title}</Text>
        </Card>
      )}
      <View style={styles.texts}>
        {label}
        <Text kind="display">{title}</Text>
        <Text tone="secondary">{description}</Text>
      </View>
      <View style={styles.counts}>
        {counts.map(({ name, count }) => (
          <Card key={name} style={styles.count}>
            <Text kind="title">{count}</Text>
            <Text kind="caption" tone="secondary" align="center" lines={1} shrinks>
              {t(`dhama.stats.${name}`, { count })}
            </Text>
          </Card>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  hero: { height: 220, borderRadius: 28 },
  plain: { justifyContent: "flex-end" },
  label: { textTransform: "uppercase", letterSpacing: 1.2 },
  texts: { gap: 6 },
  counts: { flexDirection: "row", gap: 10 },
  count: { flex: 1, alignItems: "center", gap: 2, paddingVertical: 14, paddingHorizontal: 6 },
});
