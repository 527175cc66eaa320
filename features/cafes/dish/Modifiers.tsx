/*
 * Draws the optional extras of a dish as sections with a heading, and lets the guest tick them and
 * set how many they want. It holds no state of its own: the dish, the current selection and the
 * functions that change it arrive in the composing object from useComposition. A press calls
 * toggleModifier, the hook's state changes, and the next render finds the row's new state by
 * looking the extra up in the selection.
 */
import { useTranslation } from "core/language/useTranslation";
import { CheckMark } from "core/ui/CheckMark";
import { QuantityStepper } from "core/ui/QuantityStepper";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CafeDishModifier } from "../cafeRecords";
import { useRoubles } from "../useRoubles";
import type { Composing } from "./useComposition";

/** Optional extras, by group. */
export function Modifiers({ composing }: { composing: Composing }) {
  const { t } = useTranslation();
  const { modifiers } = composing.dish;
  // Extras with a missing or empty group name share one section under the translated fallback
  // heading. The same function is used for building the headings and for filtering the rows, so
  // both agree on where an extra belongs.
  const groupOf = ({ groupName }: CafeDishModifier) => groupName || t("cafe.dish.modifiers");
  // The Set drops repeated headings and keeps the order of first appearance. Groups "Milk", "",
  // "Milk" thus give two sections: Milk with two rows, then the fallback with one.
  return [...new Set(modifiers.map(groupOf))].map((group) => (
    <View key={group} style={styles.section}>
      <Text kind="heading">{group}</Text>
      {modifiers
        .filter((modifier) => groupOf(modifier) === group)
        .map((modifier) => (
          <ModifierRow key={modifier.id} modifier={modifier} composing={composing} />
        ))}
    </View>
  ));
}

function ModifierRow({ modifier, composing }: { modifier: CafeDishModifier; composing: Composing }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const { colors } = useTheme();
  const { id, name, price, isAvailable, maxQuantity } = modifier;
  // Undefined when the extra isn't selected. The accent border, the check mark and the stepper all
  // follow from this one lookup, which compares ids just as toggleModifier does.
  const selected = composing.selectedModifiers.find((other) => other.modifier.id === id);
  return (
    <View
      style={[
        styles.row,
        { backgroundColor: colors.surface, borderColor: selected ? colors.accent : colors.border },
      ]}
    >
      <Touchable
        role="checkbox"
        selected={selected !== undefined}
        disabled={!isAvailable}
        onPress={() => composing.toggleModifier(modifier)}
        style={styles.choice}
      >
        <CheckMark value={selected !== undefined} />
        <Text style={styles.name}>{isAvailable ? name : `${name} (${t("cafe.dish.outOfStock")})`}</Text>
        <Text kind="label" tone="secondary">
          {`+${roubles(price)}`}
        </Text>
      </Touchable>
      {selected && maxQuantity > 1 ? (
        <View style={styles.stepper}>
          <QuantityStepper
            name={name}
            value={selected.quantity}
            max={maxQuantity}
            onChange={(quantity) => composing.updateModifierQuantity(id, quantity)}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  row: { borderWidth: 1, borderRadius: 16 },
  choice: { minHeight: 52, flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 14 },
  name: { flex: 1 },
  stepper: { alignItems: "flex-end", paddingHorizontal: 10, paddingBottom: 10 },
});
