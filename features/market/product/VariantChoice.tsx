/*
 * Offers a product's variants as a group of radio options and reports a tap to the parent. The
 * chosen variant comes in from outside, so an option changes its look only after the parent has
 * stored the choice and rendered again.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { ProductVariant } from "../marketRecords";

interface Props {
  variants: ProductVariant[];
  chosen?: ProductVariant;
  onChoose: (variant: ProductVariant) => void;
}

export function VariantChoice({ variants, chosen, onChoose }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <View role="radiogroup" aria-label={t("market.selectOption")} style={styles.group}>
      <Text kind="heading">{t("market.selectOption")}</Text>
      <View style={styles.options}>
        {variants.map((variant) => {
          // Compared by ID, so the mark survives a reload that brings new objects for the same
          // variants. With nothing chosen, no option is marked.
          const isChosen = variant.ID === chosen?.ID;
          // A sold-out option can't be tapped but may still be the chosen one, because the first
          // variant is the default whatever its stock. That is why the out-of-stock text also has
          // a colour for the accent background.
          const isGone = variant.stock <= 0;
          // An empty name falls back to the sku, so the option still has a label.
          const name = variant.name || variant.sku;
          return (
            <Touchable
              key={variant.ID}
              role="radio"
              selected={isChosen}
              disabled={isGone}
              onPress={() => onChoose(variant)}
              style={[
                styles.option,
                {
                  backgroundColor: isChosen ? colors.accent : colors.surface,
                  borderColor: isChosen ? colors.accent : colors.border,
                },
              ]}
            >
              <Text kind="label" align="center" style={isChosen && { color: onAccent }}>
                {name}
              </Text>
              {isGone ? (
                <Text kind="caption" tone="danger" align="center" style={isChosen && { color: onAccent }}>
                  {t("market.outOfStock")}
                </Text>
              ) : null}
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 10 },
  options: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  option: {
    justifyContent: "center",
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 14,
    borderWidth: 1,
  },
});
