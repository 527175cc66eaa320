/*
 * Lists the best-rated shops as cards with map and directions buttons; no map is drawn on the
 * screen itself. The user and tradition select the query, whose single result of at most 50
 * requested shops feeds both the list and the heading's count. `Introduction` is the list's
 * header, so its panel is rendered by the list along with the cards.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MapIcon from "lucide-react-native/icons/map";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";
import { ShopPlaceCard } from "./ShopPlaceCard";
import { bestShopsQuery } from "./shopsQueries";

/** List of shops, each of which opens in the device's maps app. */
export default function ShopsMapScreen() {
  const { t } = useTranslation();
  // Both hooks supply parts of the query key, so a change of user or tradition reads another cache
  // entry instead of showing the previous one's shops. `data` is already the plain array, because
  // the query's `select` unwraps the response.
  const shops = useRead(bestShopsQuery(useUserId(), useTradition()));
  return (
    <Screen title={t("market.map.title")} name={t("market.map.viewNearby")}>
      <PagedList
        query={shops}
        items={shops.data}
        renderItem={(shop) => <ShopPlaceCard shop={shop} />}
        gap={12}
        header={<Introduction count={shops.data?.length} />}
        empty={<Empty icon={Store} title={t("market.map.noShops")} />}
      />
    </Screen>
  );
}

/**
 * `count` is undefined until the shops are loaded, and the heading is then left out. Zero is a
 * real result and is shown as "(0)", which is why the check compares with undefined rather than
 * testing for truthiness. The number counts the loaded shops, not all that exist.
 */
function Introduction({ count }: { count?: number }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  return (
    <View style={styles.head}>
      <View style={[styles.panel, { backgroundColor: colors.accentSoft }]}>
        <MapIcon size={40} strokeWidth={1.5} color={inks.accent} />
        <Text kind="heading" align="center">
          {t("market.map.viewNearby")}
        </Text>
        <Text kind="label" tone="secondary" align="center">
          {t("market.map.hint")}
        </Text>
      </View>
      {count === undefined ? null : <Text kind="heading">{`${t("market.map.nearbyShops")} (${count})`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16 },
  panel: { alignItems: "center", gap: 6, padding: 24, borderRadius: 20 },
});
