/*
 * Draws a shop's cover, overlapping logo, name, figures, address, description and contacts from a
 * single `shop` record. Hooks turn parts of the record into text: the category id becomes a name
 * in the user's language, and the location becomes a street line. A missing address or description
 * is left out, and the same record is passed on to ShopContacts for the contact links.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import type { Shop } from "../marketRecords";
import { ShopLogo } from "../ShopLogo";
import { ShopContacts } from "./ShopContacts";
import { useCategoryName } from "./useCategoryName";

/** The shop's name, rating and contacts. */
export function ShopHead({ shop }: { shop: Shop }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { name, description, logoUrl, coverUrl, rating, productsCount } = shop;
  // Without a usable cover, the box keeps its height and shows only its accent colour, so the logo
  // still has something to overlap.
  const cover = getMediaUrl(coverUrl);
  // Even a shop without products gets text here, starting with "0", so `figures` is never empty
  // and the "· " written before it always has something to its right.
  const products = `${format.number(productsCount)} ${t("market.map.productsCount", { count: productsCount })}`;
  // useCategoryName is a hook, so this call has to run on every render and can't move behind a
  // condition. An empty category can give an empty name; the filter drops it, or two separators
  // would stand side by side.
  const figures = [useCategoryName(shop.category), products].filter(Boolean);
  const place = usePlaceNames().street(shop);
  return (
    <>
      <View style={[styles.cover, { backgroundColor: colors.accentSoft }]}>
        {cover ? <Image source={cover} style={StyleSheet.absoluteFill} transition={120} alt="" /> : null}
      </View>
      <View style={[styles.logo, { borderColor: colors.background, backgroundColor: colors.background }]}>
        <ShopLogo url={logoUrl} size={76} />
      </View>
      <View style={styles.texts}>
        <Text kind="title">{name}</Text>
        <View style={styles.row}>
          <RatingStar size={15} />
          <Text kind="label">{rating > 0 ? format.decimal(rating) : t("market.new")}</Text>
          <Text kind="label" tone="secondary" lines={1} style={styles.rest}>
            {`· ${figures.join(" · ")}`}
          </Text>
        </View>
        {place ? (
          <View style={styles.row}>
            <MapPin size={15} color={colors.textSecondary} />
            <Text kind="label" tone="secondary" lines={2} style={styles.rest}>
              {place}
            </Text>
          </View>
        ) : null}
      </View>
      {description ? <Text selectable>{description}</Text> : null}
      <ShopContacts shop={shop} />
    </>
  );
}

/**
 * The logo's frame is a circle: 76 for the logo plus a border of 4 on both sides makes 84, and the
 * radius of 42 is half of that. Change the logo's size, border and radius together. The negative
 * top margin pulls the frame up over the cover.
 */
const styles = StyleSheet.create({
  cover: { height: 160, borderRadius: 20, overflow: "hidden" },
  logo: { alignSelf: "flex-start", marginTop: -52, marginLeft: 12, borderWidth: 4, borderRadius: 42 },
  texts: { gap: 4 },
  row: { flexDirection: "row", alignItems: "center", gap: 5 },
  rest: { flex: 1 },
});
