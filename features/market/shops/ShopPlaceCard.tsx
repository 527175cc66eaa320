/*
 * Shows one shop as a card whose upper part opens the shop's details and whose two buttons leave
 * for a map or for directions. Both buttons get an ordered list of links from places.ts for the
 * current platform and pass it to `openFirst`, which tries them one by one. Directions need a
 * location, so that button explains itself in a dialog when the shop has none. `Figures` adds the
 * line with rating, distance and number of products.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useStreetNames } from "core/location/useStreetNames";
import { hasPlace } from "core/map/hasPlace";
import { mapService } from "core/map/mapService";
import { open } from "core/navigation/open";
import { openAddress } from "core/openAddress";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MapIcon from "lucide-react-native/icons/map";
import MapPin from "lucide-react-native/icons/map-pin";
import Navigation from "lucide-react-native/icons/navigation";
import { Platform, StyleSheet, View } from "react-native";
import type { Shop } from "../marketRecords";
import { ShopLogo } from "../ShopLogo";
import { mapAddresses, routeAddresses } from "./places";

/** Address of a shop, with buttons for the map and directions. */
export function ShopPlaceCard({ shop }: { shop: Shop }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { ID, name, logoUrl } = shop;
  const nameStreet = useStreetNames();
  // Only directions are guarded this way. The map button needs no check, because `mapAddresses`
  // falls back to searching for the written address.
  const findWay = async () => {
    // `routeAddresses` doesn't check the coordinates itself, so this test must come first;
    // otherwise a shop without a location could get a route to meaningless coordinates.
    if (hasPlace(shop)) return openFirst(routeAddresses(shop, Platform.OS));
    await dialog.alert({ title: t("market.map.noLocation"), message: t("market.map.noLocationMsg") });
  };
  return (
    <Card name={name} style={styles.card}>
      <Touchable onPress={() => open("ShopDetails", { shopId: ID })} style={styles.shop}>
        <ShopLogo url={logoUrl} size={52} />
        <View style={styles.texts}>
          <Text kind="strong" lines={1}>
            {name}
          </Text>
          <View style={styles.row}>
            <MapPin size={14} color={colors.textSecondary} style={styles.pin} />
            <Text kind="label" tone="secondary" lines={2} style={styles.place}>
              {nameStreet(shop)}
            </Text>
          </View>
          <Figures shop={shop} />
        </View>
      </Touchable>
      <ButtonRow>
        <Button
          kind="secondary"
          icon={MapIcon}
          title={t("market.map.openMap")}
          onPress={() => void openFirst(mapAddresses(shop, Platform.OS))}
        />
        <Button kind="secondary" icon={Navigation} title={t("market.map.openRoute")} onPress={findWay} />
      </ButtonRow>
    </Card>
  );
}

/**
 * Takes its values straight from the record and leaves out a rating or distance that isn't above
 * zero, while the number of products is shown even if it is 0.
 */
function Figures({ shop: { rating, distance, productsCount } }: { shop: Shop }) {
  const { t, language } = useTranslation();
  const format = useFormat();
  const products = `${format.number(productsCount)} ${t("market.map.productsCount", { count: productsCount })}`;
  // A distance of 0 or less counts as unknown. It becomes undefined, which the string filter below
  // removes, so no separator is left behind for it.
  const away = distance > 0 ? mapService.formatDistance(distance, language) : undefined;
  // The empty string in the list is deliberate: it survives the filter and makes the joined text
  // begin with " · ", which parts it from the rating on its left. A rated shop reads "4.8", then "
  // · 1.2 km · 5 products"; for an unrated one the entry is `false`, is dropped, and the text
  // starts with "1.2 km". Filtering by truthiness instead would lose that first separator.
  return (
    <View style={styles.row}>
      {rating > 0 ? (
        <>
          <RatingStar size={13} style={styles.pin} />
          <Text kind="caption">{format.decimal(rating)}</Text>
        </>
      ) : null}
      <Text kind="caption" tone="secondary" lines={1} style={styles.place}>
        {[rating > 0 && "", away, products].filter((part) => typeof part === "string").join(" · ")}
      </Text>
    </View>
  );
}

/** Opens the first link that the device supports. */
async function openFirst(addresses: string[]): Promise<void> {
  // The links are tried in sequence, not in parallel, because their order is their priority and a
  // second app must not open after the first one has. An empty list does nothing.
  for (const address of addresses) if (await openAddress(address)) return;
}

/**
 * `row` doesn't centre its children, so with an address of two lines the pin stays beside the
 * first one; the margin of 2 lowers the icon towards the middle of that line.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  shop: { flexDirection: "row", alignItems: "center", gap: 14 },
  texts: { flex: 1, gap: 3 },
  row: { flexDirection: "row", gap: 4 },
  pin: { marginTop: 2 },
  place: { flex: 1 },
});
