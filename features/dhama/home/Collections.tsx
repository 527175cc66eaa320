/*
 * Shows the collections as a row of cards, each of which can open its details or filter the list
 * of places. The selection is not stored here: `active` comes from the parent, and a press on a
 * card's button reports the wanted slug through `onActive`. The parent then passes a new `active`,
 * which moves the highlight and changes the button's title.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { SideBySide } from "core/ui/SideBySide";
import type { ReadQuery } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import type { DhamaCollection } from "../dhamaRecords";
import { GuidePart } from "../GuidePart";
import { CollectionsSkeleton } from "./skeletons";

interface Props {
  query: ReadQuery & { data?: { collections: DhamaCollection[] } };
  /** The collection by which the places are filtered. */
  active?: DhamaCollection;
  /**
   * Receives the slug to filter by, or undefined to remove the filter.
   */
  onActive: (slug?: string) => void;
  onRetry: () => void;
}

/**
 * A card is active if it is the same object as `active`, not merely one with the same slug. The
 * parent therefore has to take `active` from `query.data`. With a copy, no card would be
 * highlighted, and pressing the selected one would select it again instead of clearing it.
 */
export function Collections({ query, active, onActive, onRetry }: Props) {
  const { t } = useTranslation();
  // Hides the whole part, heading included, only for a loaded empty list. Without data the
  // comparison is with undefined and fails, so `GuidePart` still gets to handle loading and
  // errors.
  if (query.data?.collections.length === 0) return null;
  return (
    <View style={styles.part}>
      <Text kind="heading">{t("dhama.collections")}</Text>
      {active?.description ? <Text tone="secondary">{active.description}</Text> : null}
      <GuidePart name="collections" query={query} loading={<CollectionsSkeleton />} onRetry={onRetry}>
        <SideBySide gap={16}>
          {query.data?.collections.map((collection) => (
            <CollectionCard
              key={collection.id}
              collection={collection}
              isActive={collection === active}
              onFilter={() => onActive(collection === active ? undefined : collection.slug)}
            />
          ))}
        </SideBySide>
      </GuidePart>
    </View>
  );
}

interface CardProps {
  collection: DhamaCollection;
  isActive: boolean;
  onFilter: () => void;
}

/**
 * The card has two separate targets. The button is placed beside the touchable area, not inside
 * it, so filtering does not also open the details.
 */
function CollectionCard({ collection, isActive, onFilter }: CardProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { slug, title, description, heroImageUrl, isFeatured, placesCount } = collection;
  return (
    <Card style={[styles.card, isActive && { borderColor: colors.accent, borderWidth: 2 }]}>
      <Touchable onPress={() => open("DhamaCollectionDetail", { slug })} style={styles.open}>
        {heroImageUrl ? <Image source={heroImageUrl} style={styles.picture} transition={150} alt="" /> : null}
        <View style={styles.texts}>
          <Text kind="heading" isHeading={false} lines={2}>
            {title}
            {isFeatured ? <Text tone="accent"> ★</Text> : null}
          </Text>
          <Text kind="label" tone="secondary" lines={2}>
            {description}
          </Text>
          <Text kind="caption" tone={isActive ? "accent" : "secondary"}>
            {`${placesCount} ${t("dhama.stats.places", { count: placesCount })}`}
          </Text>
        </View>
      </Touchable>
      <Button
        kind="secondary"
        title={t(isActive ? "dhama.clearCollectionFilter" : "dhama.filterByCollection")}
        onPress={onFilter}
        style={styles.filter}
      />
    </Card>
  );
}

/**
 * The card has no padding so that the picture reaches its edges, and `overflow` cuts the picture
 * to the rounded corners. `open` takes up spare height, which keeps the button at the bottom when
 * a card is taller than its content. Width and radius are repeated in `CollectionsSkeleton` and
 * should change together.
 */
const styles = StyleSheet.create({
  part: { gap: 12 },
  card: { width: 264, padding: 0, gap: 0, borderRadius: 24, overflow: "hidden" },
  open: { flexGrow: 1 },
  picture: { height: 130 },
  texts: { padding: 14, paddingBottom: 12, gap: 4 },
  filter: { minHeight: 44, paddingVertical: 6, margin: 14, marginTop: 0, borderRadius: 14 },
});
