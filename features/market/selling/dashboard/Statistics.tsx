import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Eye from "lucide-react-native/icons/eye";
import Package from "lucide-react-native/icons/package";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Star from "lucide-react-native/icons/star";
import { StyleSheet, View } from "react-native";
import { sellerStatsQuery } from "../sellerQueries";

/** How the shop is doing. */
export function Statistics() {
  const { t } = useTranslation();
  const format = useFormat();
  const { data: stats } = useRead(sellerStatsQuery(useUserId()));
  const { totalViews = 0 } = stats ?? {};
  return (
    <View style={styles.grid}>
      <Figure
        icon={Eye}
        value={format.number(stats?.totalViews)}
        name={t("market.views", { count: totalViews })}
      />
      <Figure icon={Package} value={format.number(stats?.totalOrders)} name={t("market.seller.orders")} />
      <Figure
        icon={ShoppingBag}
        value={format.number(stats?.totalProducts)}
        name={t("market.seller.myProducts")}
      />
      <Figure
        icon={Star}
        value={stats ? format.decimal(stats.averageRating) : "-"}
        name={t("market.seller.rating")}
      />
    </View>
  );
}

function Figure({ icon: Icon, value, name }: { icon: LucideIcon; value: string; name: string }) {
  const { colors, inks } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
        <Icon size={20} color={inks.accent} />
      </View>
      <View style={styles.texts}>
        <Text kind="title">{value}</Text>
        <Text kind="caption" tone="secondary" lines={2}>
          {name}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
  // Two in a row, whatever stands in them.
  card: { flexBasis: "40%", flexGrow: 1, flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  icon: { width: 40, height: 40, borderRadius: 14, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
});
