/*
 * Shows four statistics of the day side by side in cells of equal width. Each figure first becomes
 * a translated name and a formatted text, then one loop draws them all, so another figure needs
 * only another entry in the list.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { MaxFontScale, Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CafeOrderStats } from "../../cafeRecords";
import { useRoubles } from "../../useRoubles";

/** Key figures of the day. */
export function BoardFigures({ stats }: { stats: CafeOrderStats }) {
  const { t } = useTranslation();
  const format = useFormat();
  const roubles = useRoubles();
  const { colors } = useTheme();
  const { todayOrders, todayRevenue, pendingOrders, avgPrepTime } = stats;
  // The names are also the React keys below, so no two may translate to the same text. Only the
  // average time can be pale: at 0 or less it still reads ~0, but in the secondary tone.
  const figures = [
    { name: t("cafe.staff.board.orders"), value: format.number(todayOrders) },
    { name: t("cafe.staff.board.revenue"), value: roubles(todayRevenue) },
    { name: t("cafe.staff.board.active"), value: format.number(pendingOrders) },
    {
      name: t("cafe.staff.board.avgTime"),
      value: `~${format.number(avgPrepTime)} ${t("common.min")}`,
      isPale: avgPrepTime <= 0,
    },
  ];
  // Font scaling is capped at 1.1 because the cells share one row. Values shrink to stay on one
  // line, and names may take two.
  return (
    <MaxFontScale value={1.1}>
      <View style={styles.bar}>
        {figures.map(({ name, value, isPale }, place) => (
          <View
            key={name}
            style={[styles.cell, place > 0 && { borderLeftWidth: 1, borderLeftColor: colors.border }]}
          >
            <Text
              kind={isPale ? "label" : "strong"}
              tone={isPale ? "secondary" : "primary"}
              lines={1}
              shrinks
            >
              {value}
            </Text>
            <Text kind="caption" tone="secondary" align="center" lines={2} style={styles.name}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </MaxFontScale>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", paddingHorizontal: 12, paddingVertical: 10 },
  cell: { flex: 1, alignItems: "center", paddingHorizontal: 4 },
  name: { fontSize: 12, lineHeight: 15 },
});
