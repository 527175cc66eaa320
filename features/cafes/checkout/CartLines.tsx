import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { QuantityStepper } from "core/ui/QuantityStepper";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import X from "lucide-react-native/icons/x";
import { StyleSheet, View } from "react-native";
import { useCart } from "../cart/CafeCartProvider";
import { type CartLine, describeWish } from "../cart/cart";
import { DishPicture } from "../DishPicture";
import { useRoubles } from "../useRoubles";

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
  const { updateQuantityAtIndex, removeFromCartAtIndex } = useCart();
  const { dish, quantity, itemTotal } = line;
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
      <Wishes line={line} />
      <View style={styles.row}>
        <QuantityStepper
          value={quantity}
          min={0}
          max={1000}
          onChange={(value) => updateQuantityAtIndex(index, value)}
        />
        <Text kind="heading" align="right" style={styles.fill}>
          {roubles(itemTotal)}
        </Text>
      </View>
    </Card>
  );
}

/** What was left out, what was added, and what else was asked for. */
function Wishes({ line: { removedIngredients, selectedModifiers, note } }: { line: CartLine }) {
  const { colors } = useTheme();
  const extras = selectedModifiers.map(({ modifier, quantity }) =>
    quantity > 1 ? `${modifier.name} x${quantity}` : modifier.name,
  );
  if (removedIngredients.length + extras.length === 0 && !note.trim()) return null;
  return (
    <View style={[styles.wishes, { backgroundColor: colors.surface }]}>
      {removedIngredients.length > 0 ? (
        <Text kind="caption" tone="danger">{`- ${removedIngredients.join(", ")}`}</Text>
      ) : null}
      {extras.length > 0 ? <Text kind="caption" tone="success">{`+ ${extras.join(", ")}`}</Text> : null}
      {note.trim() ? <Text kind="caption" tone="secondary">{`💬 ${note.trim()}`}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  line: { padding: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
  wishes: { padding: 10, gap: 3, borderRadius: 12 },
});
