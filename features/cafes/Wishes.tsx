import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { DishWishes } from "./cafeRecords";

/** What is left out of a dish, what is added, and what else was asked for. Draws nothing for a dish as it comes. */
export function Wishes({ wishes: { removedIngredients, modifiers, note } }: { wishes: DishWishes }) {
  const { colors } = useTheme();
  const extras = modifiers.map(({ name, quantity }) => (quantity > 1 ? `${name} x${quantity}` : name));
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

const styles = StyleSheet.create({ wishes: { padding: 10, gap: 3, borderRadius: 12 } });
