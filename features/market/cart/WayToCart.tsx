/*
 * Shows a card with the number of items in the cart that opens the checkout.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import ShoppingCart from "lucide-react-native/icons/shopping-cart";
import { StyleSheet } from "react-native";
import { useMarketCart } from "./useMarketCart";

/** Leads to what was put in the cart, if anything was. */
export function WayToCart() {
  const { t } = useTranslation();
  // The cart can be undefined. It then counts as empty, and no card is shown.
  const [cart = []] = useMarketCart();
  // Adds up quantities, not lines: three jars of honey and one shirt give 4.
  const count = cart.reduce((sum, { quantity }) => sum + quantity, 0);
  if (count === 0) return null;
  return (
    <Card style={styles.card}>
      <Row
        icon={ShoppingCart}
        title={t("cafe.detail.cart")}
        detail={t("market.orders.items", { count })}
        onPress={() => open("Checkout")}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { paddingVertical: 2, paddingHorizontal: 12 } });
