/*
 * Shows the shop's logo, name, status and city in one card, with an edit button in the top right
 * corner. It reads no shop data itself and draws what the dashboard passes in; only the city goes
 * through a lookup for its display name.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import Pencil from "lucide-react-native/icons/pencil";
import { StyleSheet, View } from "react-native";
import type { Shop } from "../../marketRecords";
import { ShopLogo } from "../../ShopLogo";

export function ShopHeader({ shop: { ID, name, logoUrl, status, city } }: { shop: Shop }) {
  const names = usePlaceNames();
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // Splits the status in two: "active" is shown as such in the success tone, and anything else is
  // presented as pending, whatever its actual value.
  const isActive = status === "active";
  return (
    <Card style={styles.card}>
      <ShopLogo url={logoUrl} size={68} />
      <View style={styles.texts}>
        <Text kind="title" lines={2}>
          {name}
        </Text>
        <Text kind="label" tone={isActive ? "success" : "warning"}>
          {isActive ? `✓ ${t("market.seller.active")}` : `⏳ ${t("market.seller.pending")}`}
        </Text>
        <View style={styles.row}>
          <MapPin size={14} color={colors.textSecondary} />
          <Text kind="caption" tone="secondary" lines={1} style={styles.city}>
            {names.city(city)}
          </Text>
        </View>
      </View>
      <Touchable onPress={() => open("EditShop", { shopId: ID })} style={styles.edit}>
        <Pencil size={14} color={inks.accent} />
        <Text kind="label" tone="accent">
          {t("common.edit")}
        </Text>
      </Touchable>
    </Card>
  );
}

/**
 * The edit button is taken out of the row, so it doesn't narrow the texts beside the logo.
 * Aligning to the start keeps the logo at the top when the name wraps to two lines, and flexShrink
 * lets a long city name be cut off next to the pin instead of overflowing.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "flex-start", gap: 14 },
  // Leaves room for the edit button above the name.
  texts: { flex: 1, gap: 3, marginTop: 26 },
  row: { flexDirection: "row", alignItems: "center", gap: 4 },
  city: { flexShrink: 1 },
  edit: {
    position: "absolute",
    top: 2,
    right: 4,
    paddingHorizontal: 12,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
  },
});
