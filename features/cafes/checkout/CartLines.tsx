/*
 * Lists the dishes in the cart, with controls to change the quantity or remove a line. `Line` gets
 * its data from the list but changes the cart through `useCart`, addressing the line by its
 * position. The items must therefore be passed in the cart's own order, neither filtered nor
 * sorted.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { QuantityStepper } from "core/ui/QuantityStepper";
import { Text } from "core/ui/Text";
import X from "lucide-react-native/icons/x";
import { StyleSheet, View } from "react-native";
import { useCart } from "../cart/CafeCartProvider";
import { type CartLine, describeWish } from "../cart/cart";
import { DishPicture } from "../DishPicture";
import { useRoubles } from "../useRoubles";
import { Wishes } from "../Wishes";

/**
 * `describeWish` suits as a key because `addDish` merges equal wishes into one line. It leaves out
 * the quantity, so a line keeps its identity while the guest steps it up or down.
 */
export function CartLines({ items }: { items: CartLine[] }) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("cafe.cart.yourOrder")}</Text>
      {items.map((line, index) => (
        <Line key={describeWish(line)} line={line} index={index} />
      ))}
    </View>
  );
}

function Line({ line, index }: { line: CartLine; index: number }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  // The variants with an index are needed because one dish can fill several lines, for example
  // with and without cheese. Going by dish id would change both.
  const { updateQuantityAtIndex, removeFromCartAtIndex } = useCart();
  const { dish, quantity, removedIngredients, selectedModifiers, note, itemTotal } = line;
  // Reduces the extras to the name and quantity that `Wishes` is given. This inner `quantity`
  // belongs to the extra and hides the one of the line.
  const modifiers = selectedModifiers.map(({ modifier, quantity }) => ({ name: modifier.name, quantity }));
  // The stepper goes down to 0, and stepping from 1 to 0 removes the line, as the delete button
  // does.
  return (
    <Card style={styles.line}>
      <View style={styles.row}>
        <DishPicture url={dish.imageUrl} width={64} height={64} radius={14} />
        <Text kind="strong" lines={2} style={styles.fill}>
          {dish.name}
        </Text>
        <IconButton
          icon={X}
          label={`${t("common.delete")}: ${dish.name}`}
          onPress={() => removeFromCartAtIndex(index)}
          size={18}
        />
      </View>
      <Wishes wishes={{ removedIngredients, modifiers, note }} />
      <View style={styles.row}>
        <QuantityStepper
          name={dish.name}
          value={quantity}
          min={0}
          max={1000}
          onChange={(value) => updateQuantityAtIndex(index, value)}
        />
        <Text kind="heading" isHeading={false} align="right" style={styles.fill}>
          {roubles(itemTotal)}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  line: { padding: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
});
