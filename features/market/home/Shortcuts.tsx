/*
 * Lays out four navigation cards in two rows of two. The upper row leads to the shops, as a list
 * and on a map, and its cards carry a second line of text. The lower row leads to the user's own
 * shop and orders and shows titles only. The component takes no props and keeps no state.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { WayCard } from "core/ui/WayCard";
import BadgePlus from "lucide-react-native/icons/badge-plus";
import MapIcon from "lucide-react-native/icons/map";
import Package from "lucide-react-native/icons/package";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";

/** Links to the shops and to the user's own orders and shop. */
export function Shortcuts() {
  const { t } = useTranslation();
  return (
    <View style={styles.ways}>
      <View style={styles.row}>
        <WayCard
          icon={Store}
          title={t("market.shops")}
          detail={t("market.view_all_shops")}
          onPress={() => open("Shops")}
        />
        <WayCard
          icon={MapIcon}
          title={t("market.map.title")}
          detail={t("market.nearby")}
          onPress={() => open("ShopsMap")}
        />
      </View>
      <View style={styles.row}>
        <WayCard icon={BadgePlus} title={t("market.myShop")} onPress={() => open("SellerDashboard")} />
        <WayCard icon={Package} title={t("market.seller.orders")} onPress={() => open("MyOrders")} />
      </View>
    </View>
  );
}

/**
 * Both gaps are 10, so the cards stand equally far apart across and down.
 */
const styles = StyleSheet.create({
  ways: { gap: 10 },
  row: { flexDirection: "row", gap: 10 },
});
