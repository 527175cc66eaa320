/*
 * Shows a floating bar with the number of cart entries and the formatted total, and leads to the
 * cart screen when pressed. It keeps no state: both figures come from the `cart` prop, so the bar
 * changes when its parent passes another cart. An empty cart isn't filtered out here and would
 * show as 0 entries.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Cart } from "../cart/cart";
import { useRoubles } from "../useRoubles";

/** Opens the cart. */
export function CartBar({ cart: { items, total } }: { cart: Cart }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const { brand, role, onAccent } = useTheme();
  // The bar floats 12 above the bottom inset, but at least 24 above the edge. An inset of 34 gives
  // 46; an inset of 0 gives 24 rather than 12.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.place, brand.shadows.soft, { bottom: Math.max(bottom + 12, 24) }]}>
      <Touchable onPress={() => open("CafeCart")} style={styles.bar}>
        <LinearGradient
          colors={[role.accent, role.accentStrong]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[StyleSheet.absoluteFill, styles.fill]}
        />
        <View style={styles.badge}>
          <Text kind="strong" style={{ color: onAccent }}>
            {items.length}
          </Text>
        </View>
        <Text kind="strong" lines={1} style={[styles.title, { color: onAccent }]}>
          {t("cafe.detail.cart")}
        </Text>
        <Text kind="heading" isHeading={false} style={{ color: onAccent }}>
          {roubles(total)}
        </Text>
        <ChevronRight size={20} color={onAccent} />
      </Touchable>
    </View>
  );
}

/**
 * `left` and `right` stretch the bar, `maxWidth` caps it and the auto margins centre it: in a
 * parent 1000 wide, 960 remain, so 180 are left over on either side of the 600. The gradient
 * rounds its own corners because the bar doesn't clip it, so its radius must equal that of
 * `place`.
 */
const styles = StyleSheet.create({
  place: {
    position: "absolute",
    left: 20,
    right: 20,
    maxWidth: 600,
    marginHorizontal: "auto",
    borderRadius: 22,
  },
  bar: { minHeight: 60, flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  // Browsers would draw it over the texts.
  fill: { borderRadius: 22, zIndex: -1 },
  badge: {
    minWidth: 30,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 15,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255, 255, 255, 0.32)",
  },
  title: { flex: 1, textTransform: "uppercase", letterSpacing: 0.5 },
});
