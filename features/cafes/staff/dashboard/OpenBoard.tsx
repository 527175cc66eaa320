/*
 * A wide card that leads from the dashboard to the StaffOrderBoard route and shows how many orders
 * are open. The count comes from the parent and is passed to the translation as a parameter, so
 * the sentence around the number belongs to the language texts.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import Zap from "lucide-react-native/icons/zap";
import { StyleSheet, View } from "react-native";
import type { Cafe } from "../../cafeRecords";

interface Props {
  /**
   * The id and the name are the two fields used here, and both travel as route parameters.
   */
  cafe: Cafe;
  /** Number of open orders. */
  orders: number;
}

/** Opens the order board. */
export function OpenBoard({ cafe, orders }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <Card
      onPress={() => open("StaffOrderBoard", { cafeId: cafe.id, cafeName: cafe.name })}
      style={styles.card}
    >
      <View style={[styles.icon, { backgroundColor: colors.accent }]}>
        <Zap size={24} color={onAccent} />
      </View>
      <View style={styles.texts}>
        <Text kind="heading" isHeading={false}>
          {t("cafe.dashboard.openOrderBoard")}
        </Text>
        <Text kind="label" tone="secondary">
          {t("cafe.dashboard.activeOrdersCount", { count: orders })}
        </Text>
      </View>
      <ChevronRight size={22} color={colors.textSecondary} />
    </Card>
  );
}

/**
 * The texts take all free width, which keeps the chevron at the right edge however short they are.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 14 },
  icon: { width: 48, height: 48, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 1 },
});
