import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Clock from "lucide-react-native/icons/clock";
import MapPin from "lucide-react-native/icons/map-pin";
import Tag from "lucide-react-native/icons/tag";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { CafeOrder } from "../cafeRecords";

export function OrderFacts({ order }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { cafeInfo, orderType, tableInfo, createdAt } = order;
  const types: Partial<Record<string, string>> = {
    dine_in: t("cafe.form.dineIn"),
    takeaway: t("cafe.form.takeaway"),
    delivery: t("cafe.form.delivery"),
  };
  return (
    <Card>
      <Text kind="heading">{t("cafe.tracking.info")}</Text>
      <Fact icon={Utensils} text={cafeInfo.name} />
      <Fact icon={Tag} text={types[orderType] ?? orderType} />
      {tableInfo.number ? (
        <Fact icon={MapPin} text={t("cafe.detail.tableInfo", { tableNumber: tableInfo.number })} />
      ) : null}
      <Fact icon={Clock} text={format.dayMonthAndTime(createdAt)} />
    </Card>
  );
}

export function Fact({ icon: Icon, text }: { icon: LucideIcon; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Icon size={18} color={colors.accent} />
      <Text style={styles.fill} selectable>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
});
