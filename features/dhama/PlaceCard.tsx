/*
 * Draws a place as a card that can be pressed, with its picture, title and location. The picture,
 * the star and the location line are left out when there is nothing to show, so cards differ in
 * height.
 */
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import MapPin from "lucide-react-native/icons/map-pin";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DhamaPlacePreview } from "./dhamaRecords";
import { whereIs } from "./filterLabels";

interface Props {
  place: DhamaPlacePreview;
  pictureHeight: number;
  /** The full width if omitted. */
  width?: number;
  /** Shows a star on featured places. */
  hasStar?: boolean;
  onPress: () => void;
  /**
   * Drawn below the location, within the padding of the texts.
   */
  children?: ReactNode;
}

/** Card of a holy place. */
export function PlaceCard({ place, pictureHeight, width, hasStar, onPress, children }: Props) {
  const { colors } = useTheme();
  const { title, heroImageUrl, isFeatured } = place;
  const where = whereIs(place);
  // The recycling key makes the image view drop the old picture when it is reused for another
  // place. Picture and star are hidden from screen readers, which still get the title.
  return (
    <Card onPress={onPress} style={[styles.card, { width }]}>
      {heroImageUrl ? (
        <Image source={heroImageUrl} recyclingKey={heroImageUrl} style={{ height: pictureHeight }} alt="" />
      ) : null}
      <View style={styles.texts}>
        <View style={styles.row}>
          <Text kind="title" lines={2} style={styles.title}>
            {title}
          </Text>
          {hasStar && isFeatured ? (
            <View aria-hidden style={[styles.star, { backgroundColor: colors.accent }]}>
              <Text kind="caption" style={styles.sign}>
                ★
              </Text>
            </View>
          ) : null}
        </View>
        {where ? (
          <View style={styles.row}>
            <MapPin size={15} color={colors.accent} />
            <Text kind="label" tone="secondary" lines={1} style={styles.title}>
              {where}
            </Text>
          </View>
        ) : null}
        {children}
      </View>
    </Card>
  );
}

/**
 * The card has no padding and clips its content, so the picture reaches the edges and follows the
 * round corners; `texts` adds the padding instead. `title` takes the remaining width, which makes
 * long titles wrap beside the star.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, borderRadius: 24, overflow: "hidden" },
  texts: { padding: 16, gap: 6 },
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  title: { flex: 1 },
  star: { width: 24, height: 24, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  sign: { color: "#FFFFFF" },
});
