/*
 * Lists a guest's changes to a dish as short lines: removed ingredients after a minus, extras
 * after a plus, then the note.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { DishWishes } from "./cafeRecords";

/** Removed ingredients, extras and the note of a dish. Renders nothing if there are none. */
export function Wishes({ wishes: { removedIngredients, modifiers, note } }: { wishes: DishWishes }) {
  const { colors } = useTheme();
  // The quantity is written only above one: two of "Cheese" read "Cheese x2", a single one just
  // "Cheese".
  const extras = modifiers.map(({ name, quantity }) => (quantity > 1 ? `${name} x${quantity}` : name));
  // A note of spaces counts as none, here and in the line that draws it. Without this check an
  // empty padded box would remain.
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
