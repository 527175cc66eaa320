/*
 * Shows the shop's logo, name, city and rating in a card that leads to the shop. It requires a
 * shop, so the caller has to leave the card out when the product has none. A shop without a logo
 * gets a store icon on a tinted square instead.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import MapPin from "lucide-react-native/icons/map-pin";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";
import type { Product } from "../marketRecords";

/** The product's shop. A tap opens it. */
export function SellerCard({ shop }: { shop: NonNullable<Product["shopInfo"]> }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors, inks } = useTheme();
  // A rating of 0 is shown as the text for a new shop rather than as a number, while the star
  // stays in both cases.
  const { id, name, logoUrl, rating } = shop;
  // The shop's stored city goes through the place names before it is displayed.
  const city = usePlaceNames().city(shop.city);
  return (
    <Card onPress={() => open("ShopDetails", { shopId: id })} style={styles.card}>
      {logoUrl ? (
        <Avatar name={name} url={logoUrl} size={44} square />
      ) : (
        <View style={[styles.sign, { backgroundColor: colors.accentSoft }]}>
          <Store size={22} color={inks.accent} />
        </View>
      )}
      <View style={styles.texts}>
        <Text kind="strong" lines={1}>
          {name}
        </Text>
        <View style={styles.row}>
          <MapPin size={13} color={colors.textSecondary} />
          <Text kind="caption" tone="secondary" lines={1} style={styles.city}>
            {`${city} •`}
          </Text>
          <RatingStar size={13} />
          <Text kind="caption">{rating > 0 ? format.decimal(rating) : t("market.new")}</Text>
        </View>
      </View>
      <ChevronRight size={20} color={colors.textSecondary} />
    </Card>
  );
}

/**
 * The sign measures 44 by 44 like the logo, so the texts start at the same place with either. The
 * city may shrink, which leaves room for the star and rating behind a long name.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", padding: 12, gap: 12 },
  sign: { width: 44, height: 44, borderRadius: 13, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 2 },
  row: { flexDirection: "row", alignItems: "center", gap: 4 },
  city: { flexShrink: 1 },
});
