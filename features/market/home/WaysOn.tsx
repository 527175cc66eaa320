/*
 * Lays out four navigation cards in two rows of two and also defines the card they use. WaysOn
 * chooses icon, texts and target screen, and Way only draws them and passes the press on. The
 * upper row leads to the shops, the lower one to the user's own shop and orders.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import BadgePlus from "lucide-react-native/icons/badge-plus";
import MapIcon from "lucide-react-native/icons/map";
import Package from "lucide-react-native/icons/package";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";

/** To the shops, and to what is one's own. */
export function WaysOn() {
  const { t } = useTranslation();
  return (
    <View style={styles.ways}>
      <View style={styles.row}>
        <Way
          icon={Store}
          title={t("market.shops")}
          detail={t("market.view_all_shops")}
          onPress={() => open("Shops")}
        />
        <Way
          icon={MapIcon}
          title={t("market.map.title")}
          detail={t("market.nearby")}
          onPress={() => open("ShopsMap")}
        />
      </View>
      <View style={styles.row}>
        <Way icon={BadgePlus} title={t("market.myShop")} onPress={() => open("SellerDashboard")} />
        <Way icon={Package} title={t("market.seller.orders")} onPress={() => open("MyOrders")} />
      </View>
    </View>
  );
}

/**
 * What one card needs. The icon is passed as a component, not as an element, so that Way can set
 * its size and colour.
 */
interface WayProps {
  icon: LucideIcon;
  title: string;
  /**
   * Without it the card shows the title alone, as in the lower row.
   */
  detail?: string;
  onPress: () => void;
}

/**
 * Renames `icon` to `Icon` because JSX takes a lower-case tag for a built-in element, not for a
 * variable. The title also serves as the card's label.
 */
function Way({ icon: Icon, title, detail, onPress }: WayProps) {
  const { colors, inks } = useTheme();
  return (
    <Card label={title} onPress={onPress} style={styles.way}>
      <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
        <Icon size={18} color={inks.accent} />
      </View>
      <View style={styles.texts}>
        <Text kind="label" lines={1}>
          {title}
        </Text>
        {detail ? (
          <Text kind="caption" tone="secondary" lines={1}>
            {detail}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * `flex: 1` on `way` lets the two cards of a row share its width equally. On `texts` it gives the
 * words the space left beside the 34-wide icon, so that long ones are cut to one line instead of
 * pushing past the card.
 */
const styles = StyleSheet.create({
  ways: { gap: 10 },
  row: { flexDirection: "row", gap: 10 },
  way: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  icon: { width: 34, height: 34, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
});
