/*
 * Fixes the quantity of a dish and puts the finished composition into the cart. Quantity, extras
 * and total come from `composing`, so the price on the button follows each change made elsewhere
 * on the page.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { QuantityStepper } from "core/ui/QuantityStepper";
import { StyleSheet, View } from "react-native";
import { useCart } from "../cart/CafeCartProvider";
import { useRoubles } from "../useRoubles";
import type { Composing } from "./useComposition";

interface Props {
  composing: Composing;
  cafeId: number;
  cafeName?: string;
  onAdded: () => void;
}

/** Quantity, price and the "add to cart" button. */
export function AddBar({ composing, cafeId, cafeName, onAdded }: Props) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const { addToCart } = useCart();
  const { dish, quantity, removedIngredients, selectedModifiers, note, total, setQuantity } = composing;
  // The cart is filled before `onAdded`, because that callback leaves the page.
  const add = () => {
    addToCart(dish, quantity, removedIngredients, selectedModifiers, note, cafeId, cafeName);
    onAdded();
  };
  // An unavailable dish keeps its stepper, but the button is disabled and says so instead of
  // showing a price. The quantity is capped at 1000.
  return (
    <View style={styles.bar}>
      <QuantityStepper name={dish.name} value={quantity} max={1000} onChange={setQuantity} />
      <Button
        title={
          dish.isAvailable ? `${t("cafe.dish.addToCart")} · ${roubles(total)}` : t("cafe.dish.outOfStock")
        }
        onPress={add}
        disabled={!dish.isAvailable}
        style={styles.add}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 10 },
  add: { flex: 1, paddingHorizontal: 10 },
});
