/*
 * Lets the guest choose how to receive the order and shows what that choice still needs: a table
 * for eating in, an address and phone for delivery, nothing more for takeaway. The order type and
 * table live in the cart, while address and phone live in the checkout form. If the cafe doesn't
 * offer the chosen type, a warning replaces those inputs.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { type Form, FormField } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import MapPin from "lucide-react-native/icons/map-pin";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Truck from "lucide-react-native/icons/truck";
import Utensils from "lucide-react-native/icons/utensils";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Cafe } from "../cafeRecords";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";
import { isOffered, type OrderDetails } from "./orderDetails";
import { TablePicker } from "./TablePicker";

interface Props {
  cart: Cart;
  /** Undefined until loaded. */
  cafe?: Cafe;
  /**
   * Used only by the delivery fields. The field names must match keys of `OrderDetails`, where
   * `findMissing` points its address and phone faults.
   */
  form: Form<OrderDetails>;
}

/** Choice between eating in, takeaway and delivery. */
export function ReceivingChoice({ cart, cafe, form }: Props) {
  const { t } = useTranslation();
  const { setOrderType } = useCart();
  // Stays true while `cafe` is undefined, so the warning doesn't flash during loading. Once the
  // cafe is there, a type already in the cart can turn out not to be offered.
  const canHave = isOffered(cart, cafe);
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("cafe.cart.type")}
        value={cart.orderType}
        options={[
          { value: "dine_in", icon: Utensils, title: t("cafe.form.dineIn") },
          { value: "takeaway", icon: ShoppingBag, title: t("cafe.form.takeaway") },
          { value: "delivery", icon: Truck, title: t("cafe.form.delivery") },
        ]}
        onChange={setOrderType}
      />
      {canHave ? null : <Text tone="danger">{t("cafe.cart.notOffered")}</Text>}
      {canHave && cart.orderType === "dine_in" ? <TableRow cart={cart} /> : null}
      {canHave && cart.orderType === "delivery" ? (
        <>
          <FormField
            form={form}
            name="address"
            label={t("cafe.cart.deliveryAddress")}
            placeholder={t("cafe.cart.addressPlaceholder")}
            autoComplete="street-address"
          />
          <FormField
            form={form}
            name="phone"
            placeholder={t("cafe.cart.phonePlaceholder")}
            keyboardType="phone-pad"
            autoComplete="tel"
          />
        </>
      ) : null}
    </View>
  );
}

/**
 * Shows the chosen table, or asks for one in danger colours while the cart has none. A press opens
 * the picker, which writes the table to the cart, and the new `cart` prop then changes this row.
 */
function TableRow({ cart }: { cart: Cart }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // The picker is mounted only while this is true, so its table query isn't used before the guest
  // opens it.
  const [isPicking, setPicking] = useState(false);
  const { tableId, tableNumber = "" } = cart;
  // The presence of `tableId` decides the text, not the number: a table without a number still
  // counts as chosen and shows with an empty one.
  const text = tableId ? t("cafe.detail.tableInfo", { tableNumber }) : t("cafe.cart.selectTable");
  return (
    <>
      <Touchable
        onPress={() => setPicking(true)}
        style={[
          styles.table,
          { backgroundColor: colors.surface, borderColor: tableId ? colors.border : colors.danger },
        ]}
      >
        <MapPin size={20} color={tableId ? inks.accent : inks.danger} />
        <Text kind="strong" style={styles.fill}>
          {text}
        </Text>
        <ChevronRight size={20} color={colors.textSecondary} />
      </Touchable>
      {isPicking ? <TablePicker cart={cart} onClose={() => setPicking(false)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  table: {
    minHeight: 54,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
  },
  fill: { flex: 1 },
});
