/*
 * Shows a cafe as a pressable card: a cover with labels laid over it, then the name, the address
 * and a foot line with ways of service and preparation time. The visual policy is read once in the
 * card and handed to the cover, so both parts drop their extras together. Picture paths from the
 * record go through cafeService.getImageUrl before they are displayed.
 */
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useStreetNames } from "core/location/useStreetNames";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import Car from "lucide-react-native/icons/car";
import Clock from "lucide-react-native/icons/clock";
import Coffee from "lucide-react-native/icons/coffee";
import MapPin from "lucide-react-native/icons/map-pin";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { Cafe } from "../cafeRecords";
import { cafeService } from "../cafeService";

/** A cafe in the grid. */
export function CafeListCard({ cafe, onPress }: { cafe: Cafe; onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { name, hasDineIn, hasTakeaway, avgPrepTime } = cafe;
  const nameStreet = useStreetNames();
  // The policy's blur setting decides here about more than blur: without it, the card leaves out
  // the service icons, the delivery label, the logo badge and the review count, and a flat veil
  // replaces the gradient.
  const isReduced = !useVisualPolicy().enableBlur;
  // Names of the services offered, which become the spoken or shown name of the icon group. A
  // service that isn't offered yields false and is filtered out; in reduced mode the filter drops
  // everything, so the length check below hides the whole group. With both services, the two names
  // are joined by a comma.
  const ways = [hasDineIn && t("cafe.settings.dineIn"), hasTakeaway && t("cafe.settings.takeaway")].filter(
    (way) => way && !isReduced,
  );
  // The preparation time appears only when it is above 0, so an unset value of 0 doesn't show as
  // "0 min".
  return (
    <Card onPress={onPress} style={styles.card}>
      <Cover cafe={cafe} isReduced={isReduced} />
      <View style={styles.content}>
        <Text kind="strong" lines={1}>
          {name}
        </Text>
        <View style={styles.row}>
          <MapPin size={13} color={colors.textSecondary} />
          <Text kind="caption" tone="secondary" lines={2} style={styles.fill}>
            {nameStreet(cafe)}
          </Text>
        </View>
        <View style={[styles.row, styles.foot]}>
          {ways.length > 0 ? (
            <LabelledIcon name={ways.join(", ")} style={styles.row}>
              {hasDineIn ? <Utensils size={14} color={colors.accent} /> : null}
              {hasTakeaway ? <ShoppingBag size={14} color={colors.accent} /> : null}
            </LabelledIcon>
          ) : null}
          {avgPrepTime > 0 ? (
            <>
              <Clock size={13} color={colors.textSecondary} style={styles.right} />
              <Text kind="caption" tone="secondary">{`${avgPrepTime} ${t("common.min")}`}</Text>
            </>
          ) : null}
        </View>
      </View>
    </Card>
  );
}

/**
 * The overlays are positioned absolutely inside the cover, and their order in the markup matters:
 * the veil or gradient comes after the picture to darken it, and the labels and logo come last so
 * that they stay on top of it.
 */
function Cover({ cafe, isReduced }: { cafe: Cafe; isReduced: boolean }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { coverUrl, logoUrl, rating, reviewsCount, hasDelivery } = cafe;
  // With ||, an empty cover path falls through to the logo just like a missing one. If both are
  // empty, a coffee icon stands on the tinted background.
  const picture = coverUrl || logoUrl;
  // The review count is added to the rating only if there are reviews and the mode isn't reduced:
  // a rating of 4.5 with 12 reviews reads like "4.5 (12)", with 0 reviews just "4.5". The logo's
  // recyclingKey makes expo-image clear the old picture when the view is reused for another cafe.
  return (
    <View style={[styles.cover, { backgroundColor: colors.accentSoft }]}>
      {picture ? (
        <FillingPicture address={cafeService.getImageUrl(picture)} />
      ) : (
        <Coffee size={40} strokeWidth={1.4} color={colors.textSecondary} style={styles.sign} />
      )}
      {isReduced ? (
        <View style={[StyleSheet.absoluteFill, styles.veil]} />
      ) : (
        <LinearGradient colors={["rgba(10,10,20,0)", "rgba(10,10,20,0.55)"]} style={styles.dusk} />
      )}
      <PictureLabel
        isRating
        text={
          isReduced || !reviewsCount
            ? format.decimal(rating)
            : `${format.decimal(rating)} (${format.number(reviewsCount)})`
        }
        style={styles.rating}
      />
      {hasDelivery && !isReduced ? (
        <PictureLabel icon={Car} text={t("cafe.form.delivery")} lines={2} style={styles.delivery} />
      ) : null}
      {logoUrl && !isReduced ? (
        <Image
          source={cafeService.getImageUrl(logoUrl)}
          recyclingKey={logoUrl}
          priority="low"
          style={[styles.logo, { borderColor: colors.surfaceElevated }]}
          alt=""
        />
      ) : null}
    </View>
  );
}

/**
 * The card has no padding and clips its content, so the cover reaches the rounded edges. The
 * content fills the remaining height and the foot's automatic top margin pushes it to the bottom,
 * which lines up the feet of cards of equal height; its minHeight keeps the line's space when it
 * is empty. The clock's automatic left margin moves the time to the right, with or without service
 * icons before it.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 0, gap: 0, overflow: "hidden" },
  cover: { aspectRatio: 1.35 },
  sign: { margin: "auto" },
  veil: { backgroundColor: "rgba(10, 10, 20, 0.18)" },
  dusk: { position: "absolute", left: 0, right: 0, bottom: 0, height: 60 },
  rating: { position: "absolute", top: 8, left: 8 },
  delivery: { position: "absolute", left: 8, bottom: 8, maxWidth: "66%" },
  logo: {
    position: "absolute",
    right: 8,
    bottom: 6,
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 2,
  },
  content: { flex: 1, padding: 12, gap: 4 },
  row: { flexDirection: "row", alignItems: "center", gap: 5 },
  foot: { marginTop: "auto", minHeight: 18 },
  fill: { flex: 1 },
  right: { marginLeft: "auto" },
});
