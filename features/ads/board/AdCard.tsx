/*
 * Shows one ad as a card that opens its page: a picture with the price on it, the category and
 * age, the title and description, and the place with the author's avatar. `AdCard` works out the
 * price and whether the ad is the user's own, and the small components below it each take what
 * they need from the same `ad`. Nothing here changes the ad; its buttons are left to
 * `CardButtons`.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { shades } from "core/theme/shades";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import MapPin from "lucide-react-native/icons/map-pin";
import Package from "lucide-react-native/icons/package";
import Search from "lucide-react-native/icons/search";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { useCategoryName } from "../CategoryPills";
import { usePriceTag } from "../usePriceTag";
import { CardButtons } from "./CardButtons";

/** An ad in the list. Its buttons are siblings of the card, not children: a button within a button can't be pressed. */
export function AdCard({ ad }: { ad: Ad }) {
  const price = usePriceTag(ad);
  // Compared by user ID and not by `author`, which is missing when the author hides their profile.
  const isOwn = ad.userId === useUserId();
  return (
    <View style={styles.place}>
      <Card onPress={() => open("AdDetail", { adId: ad.ID })} style={styles.card}>
        <Picture ad={ad} price={price} />
        <View style={styles.content}>
          <Topic ad={ad} />
          <Text kind="heading" isHeading={false} lines={2}>
            {ad.title}
          </Text>
          <Text kind="label" tone="secondary" lines={2}>
            {ad.description}
          </Text>
          <Foot ad={ad} />
        </View>
      </Card>
      <CardButtons ad={ad} isOwn={isOwn} />
    </View>
  );
}

/**
 * Only the first photo is shown. With no photos, `photos[0]?.` gives undefined instead of
 * throwing, and a large icon takes the picture's place if there is no address: a magnifier for
 * requests, a package for other ads.
 */
function Picture({ ad: { adType, photos }, price }: { ad: Ad; price: string }) {
  const { colors } = useTheme();
  const url = getMediaUrl(photos[0]?.photoUrl);
  const Sign = adType === "looking" ? Search : Package;
  return (
    <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
      {url ? (
        <FillingPicture address={url} />
      ) : (
        <Sign size={64} strokeWidth={1.2} color={colors.textSecondary} />
      )}
      <View style={styles.tag}>
        <Text kind="strong" lines={1} style={styles.price}>
          {price}
        </Text>
      </View>
    </View>
  );
}

/**
 * The category name takes the free width and is cut to one line, so the clock and the age stay at
 * the right edge.
 */
function Topic({ ad: { category, CreatedAt } }: { ad: Ad }) {
  const { colors } = useTheme();
  const name = useCategoryName(category);
  const age = useAge(CreatedAt);
  return (
    <View style={styles.row}>
      <Text kind="caption" tone="accent" lines={1} style={styles.topic}>
        {name}
      </Text>
      <Clock size={13} color={colors.textSecondary} />
      <Text kind="caption" tone="secondary">
        {age}
      </Text>
    </View>
  );
}

/**
 * Words the age by its size, rounding down. At 50 minutes `hours` is 0 and `timeAgo` words it, 5
 * hours 30 minutes gives 5 hours, and 50 hours gives `floor(50 / 24)`, so 2 days.
 */
function useAge(createdAt: string): string {
  const { t } = useTranslation();
  const { timeAgo } = useFormat();
  const now = useNow();
  const hours = Math.floor((now - Date.parse(createdAt)) / 3_600_000);
  // A creation time slightly ahead of this device's clock gives negative hours, and is handled
  // here too.
  if (hours < 1) return timeAgo(createdAt, now);
  return hours < 24
    ? t("ads.card.hoursAgo", { hours })
    : t("ads.card.daysAgo", { days: Math.floor(hours / 24) });
}

/**
 * Empty parts are filtered out before joining, so a missing city or district leaves no stray
 * comma. The avatar needs both an author and a picture address; its name falls back from
 * `spiritualName` to `karmicName` when the first is empty.
 */
function Foot({ ad: { city, district, author } }: { ad: Ad }) {
  const { colors } = useTheme();
  const names = usePlaceNames();
  return (
    <View style={[styles.row, styles.foot]}>
      <MapPin size={15} color={colors.textSecondary} />
      <Text kind="caption" tone="secondary" lines={1} style={styles.fill}>
        {[names.city(city), district].filter(Boolean).join(", ")}
      </Text>
      {author?.avatarUrl ? (
        <Avatar name={author.spiritualName || author.karmicName} url={author.avatarUrl} size={26} />
      ) : null}
    </View>
  );
}

/**
 * `place`, `card` and `content` all have `flex: 1`, so a card fills the height it is given, and
 * `marginTop: "auto"` pushes the foot to its bottom however short the texts are. The foot's
 * `minHeight` of 30 is the avatar's 26 plus the padding of 4, so feet with and without an avatar
 * are equally high. With no padding on the card, the picture reaches its edges, and `overflow:
 * "hidden"` clips it to the card's shape.
 */
const styles = StyleSheet.create({
  place: { flex: 1 },
  card: { flex: 1, padding: 0, gap: 0, overflow: "hidden" },
  picture: { height: 200, alignItems: "center", justifyContent: "center" },
  tag: {
    position: "absolute",
    top: 12,
    right: 12,
    maxWidth: "60%",
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 16,
    backgroundColor: shades.words,
  },
  price: { color: "#FFFFFF" },
  content: { flex: 1, padding: 14, gap: 6 },
  row: { flexDirection: "row", alignItems: "center", gap: 5 },
  topic: { flex: 1, fontWeight: "700", letterSpacing: 0.6, textTransform: "uppercase" },
  foot: { marginTop: "auto", minHeight: 30, paddingTop: 4 },
  fill: { flex: 1 },
});
