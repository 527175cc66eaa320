/*
 * Shows parts of an order in two independent blocks: a line with type, table and payment method,
 * and a shortened list of dishes. Both only read the order they are given. The board's card uses
 * both, its sheet just the first.
 */
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Car from "lucide-react-native/icons/car";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { CafeOrder } from "../cafeRecords";
import { namePayment } from "../namePayment";
import { Wishes } from "../Wishes";

/**
 * Partial makes a lookup possibly undefined, so the compiler demands the fallback in OrderPlace.
 */
const types: Partial<Record<string, { icon: LucideIcon; name: TextKey }>> = {
  dine_in: { icon: Utensils, name: "cafe.form.dineIn" },
  takeaway: { icon: ShoppingBag, name: "cafe.form.takeaway" },
};
const delivery = { icon: Car, name: "cafe.form.delivery" } as const;

/** Order type, table and payment method. */
export function OrderPlace({ order }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { orderType, tableInfo, paymentMethod } = order;
  // Any type except dine_in and takeaway is shown as delivery, even an unknown one.
  const { icon: Icon, name } = types[orderType] ?? delivery;
  // Without a table number this is falsy, and filter(Boolean) drops it like a missing payment
  // method, so no stray bullet appears.
  const table = tableInfo.number && t("cafe.table", { number: tableInfo.number });
  return (
    <View style={styles.row}>
      <Icon size={14} color={colors.textSecondary} style={styles.icon} />
      <Text kind="caption" tone="secondary" style={styles.text}>
        {[t(name), table, paymentMethod && namePayment(paymentMethod, t)].filter(Boolean).join(" • ")}
      </Text>
    </View>
  );
}

/** The first dishes, and the number of remaining ones. */
export function OrderDishes({ order: { items }, max }: { order: CafeOrder; max: number }) {
  const { t } = useTranslation();
  // Counts order lines, not quantities: 5 lines with a max of 3 give +2. Zero or less means that
  // all lines fit, and the note is left out.
  const rest = items.length - max;
  return (
    <View style={styles.dishes}>
      {items.slice(0, max).map((item, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an order's lines never change, and two can be identical
        <View key={place} style={styles.dish}>
          <Text kind="label" lines={1}>
            {`${item.quantity}× ${item.dishName}`}
          </Text>
          <Wishes wishes={item} />
        </View>
      ))}
      {rest > 0 ? (
        <Text kind="caption" tone="secondary" style={styles.more}>
          {`+${rest} ${t("cafe.staff.board.more")}`}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 6 },
  icon: { marginTop: 2 },
  text: { flex: 1 },
  dishes: { gap: 2 },
  dish: { gap: 4 },
  more: { fontStyle: "italic" },
});
