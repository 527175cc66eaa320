/*
 * Shows the removable ingredients of a dish as chips that switch between kept and removed. The
 * removed ones are held in the composition, so a tap only calls `toggleIngredient` and the chips
 * redraw from the new list.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import X from "lucide-react-native/icons/x";
import { StyleSheet, View } from "react-native";
import type { Composing } from "./useComposition";

/** Ingredients that can be removed. A tap strikes one out. */
export function Ingredients({ composing }: { composing: Composing }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const { dish, removedIngredients, toggleIngredient } = composing;
  const removable = dish.ingredients.filter(({ isRemovable }) => isRemovable);
  // Without removable ingredients the whole section goes, heading included.
  if (removable.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("cafe.dish.removeIngredients")}</Text>
      <View style={styles.row}>
        {removable.map(({ id, name, isAllergen }) => {
          // Removal is tracked by name and not by id, so two ingredients of a dish with the same
          // name are struck out together. `describeOrder` sends the cart item's list on unchanged.
          const isRemoved = removedIngredients.includes(name);
          // `selected` means removed here, so a ticked checkbox stands for an ingredient left out.
          // Allergens are named in words in the label, where the visible text has just a warning
          // sign.
          return (
            <Touchable
              key={id}
              role="checkbox"
              label={isAllergen ? `${name}, ${t("cafe.dish.allergen")}` : name}
              selected={isRemoved}
              onPress={() => toggleIngredient(name)}
              style={[
                styles.chip,
                {
                  borderColor: isRemoved ? colors.danger : colors.border,
                  backgroundColor: colors.surface,
                },
              ]}
            >
              {isRemoved ? <X size={15} color={inks.danger} /> : null}
              <Text kind="label" tone={isRemoved ? "danger" : "primary"} style={isRemoved && styles.struck}>
                {isAllergen ? `${name} \u26A0\uFE0F` : name}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  row: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
  },
  struck: { textDecorationLine: "line-through" },
});
