/*
 * Shows the variants part of a product form: a switch, a card for each variant, a button that adds
 * one, and a sheet that edits one. The list belongs to the form values that are passed in, and it
 * changes by handing a new array to `change`. The state kept here is just the index of the variant
 * in the sheet, and it is undefined while the sheet is closed. Saving, adding and removing all end
 * in the same splice, which works on that index.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import type { Form } from "core/ui/FormField";
import { IconButton } from "core/ui/IconButton";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Pencil from "lucide-react-native/icons/pencil";
import Plus from "lucide-react-native/icons/plus";
import X from "lucide-react-native/icons/x";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ProductValues, Variant } from "./productValues";
import { VariantSheet } from "./VariantSheet";

interface Props {
  form: Form<ProductValues>;
}

export function Variants({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  const { variants, hasVariants, currency } = values;
  /** Index of the variant being edited. For a new one, the length of the list. */
  const [edited, setEdited] = useState<number>();
  // `toSpliced` copies the array, so the old form values stay as they were. Without a variant in
  // `by`, the entry at the index is dropped. At an index equal to the length there is nothing to
  // drop, so the variant is appended: with 2 variants, index 2 gives a list of 3.
  const replace = (index: number, ...by: Variant[]) =>
    change({ variants: variants.toSpliced(index, 1, ...by) });

  const remove = async (index: number) => {
    const isSure = await dialog.confirm({
      title: t("market.product.removeVariantTitle"),
      message: t("market.product.removeVariantMsg"),
      yes: t("common.delete"),
      danger: true,
    });
    // Called without a variant, so the entry goes and nothing takes its place.
    if (isSure) replace(index);
  };
  // Switching the variants off only hides the cards. The list stays in the form values and comes
  // back with the switch. For a new variant, `variants[edited]` is undefined and `others` is the
  // whole list. For an existing one, `others` leaves it out, so that it isn't held against itself.
  return (
    <View style={styles.section}>
      <SwitchRow
        title={t("market.product.variants")}
        detail={hasVariants ? t("market.product.variantHint") : undefined}
        value={hasVariants}
        onChange={(value) => change({ hasVariants: value })}
      />
      {hasVariants ? (
        <>
          {variants.map((variant, index) => (
            <VariantCard
              key={variant.sku}
              variant={variant}
              currency={currency}
              onEdit={() => setEdited(index)}
              onRemove={() => remove(index)}
            />
          ))}
          <Button
            kind="secondary"
            icon={Plus}
            title={t("market.product.addVariant")}
            onPress={() => setEdited(variants.length)}
            style={styles.add}
          />
        </>
      ) : null}
      {edited === undefined ? null : (
        <VariantSheet
          variant={variants[edited]}
          others={variants.toSpliced(edited, 1)}
          currency={currency}
          onSave={(variant) => replace(edited, variant)}
          onClose={() => setEdited(undefined)}
        />
      )}
    </View>
  );
}

/**
 * The callbacks take no index, because the parent binds each of them to the position of its card.
 */
interface CardProps {
  variant: Variant;
  currency: string;
  onEdit: () => void;
  onRemove: () => void;
}

function VariantCard({ variant, currency, onEdit, onRemove }: CardProps) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { sku, name, stock, price } = variant;
  // A variant without a price of its own gives an empty string, which is filtered out below so
  // that no separator is left hanging. A stock of 0 is still shown, because its text includes the
  // label.
  const facts = [
    `SKU: ${sku}`,
    `${t("market.product.stock")}: ${format.number(stock)}`,
    price ? format.price(price, currency) : "",
  ];
  // The name may be empty, and then the SKU also names the variant in the labels of both buttons.
  const title = name || sku;
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {title}
        </Text>
        <Text kind="caption" tone="secondary">
          {facts.filter(Boolean).join(" • ")}
        </Text>
      </View>
      <IconButton icon={Pencil} size={20} label={`${t("common.edit")}: ${title}`} onPress={onEdit} />
      <IconButton
        icon={X}
        color={colors.danger}
        label={`${t("common.delete")}: ${title}`}
        onPress={onRemove}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  card: { flexDirection: "row", alignItems: "center", paddingVertical: 10, paddingRight: 6, gap: 0 },
  texts: { flex: 1, gap: 2 },
  add: { borderStyle: "dashed" },
});
