/*
 * Shows four figures of the shop in a grid: views, orders, products and average rating. They come
 * from one statistics query, and the grid is drawn even before it has data, so loading or failure
 * gets no state of its own here.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { StatCard, statGrid } from "core/ui/StatCard";
import Eye from "lucide-react-native/icons/eye";
import Package from "lucide-react-native/icons/package";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Star from "lucide-react-native/icons/star";
import { View } from "react-native";
import { sellerStatsQuery } from "../sellerQueries";

/** Statistics of the shop. */
export function Statistics() {
  const { t } = useTranslation();
  const format = useFormat();
  const { data: stats } = useRead(sellerStatsQuery(useUserId()));
  // The translated word for views needs a number to choose its form, so it falls back to 0. The
  // figure itself is formatted from the possibly undefined value, which keeps missing data apart
  // from a real zero.
  const { totalViews = 0 } = stats ?? {};
  return (
    <View style={statGrid}>
      <StatCard
        icon={Eye}
        value={format.number(stats?.totalViews)}
        name={t("market.views", { count: totalViews })}
      />
      <StatCard icon={Package} value={format.number(stats?.totalOrders)} name={t("market.seller.orders")} />
      <StatCard
        icon={ShoppingBag}
        value={format.number(stats?.totalProducts)}
        name={t("market.seller.myProducts")}
      />
      <StatCard
        icon={Star}
        value={stats ? format.decimal(stats.averageRating) : "-"}
        name={t("market.seller.rating")}
      />
    </View>
  );
}
