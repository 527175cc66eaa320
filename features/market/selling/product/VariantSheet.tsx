/*
 * Edits one product variant in a sheet, or creates a new one. The fields are kept as typed text
 * and turned into numbers only on saving, after findVariantFault has accepted them. The result
 * goes to the caller through onSave; nothing is sent to the server from here.
 */
import { readAmount, writeAmount } from "core/language/readAmount";
import { readWholeNumber } from "core/language/readWholeNumber";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { FieldPair } from "core/ui/FieldPair";
import { type Fault, FormField, useFault } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { readCode } from "core/words";
import { useState } from "react";
import type { Variant } from "./productValues";

interface Props {
  /** Undefined for a new one. */
  variant?: Variant;
  /**
   * Must leave out the variant being edited, or its own unchanged SKU would be reported as a
   * duplicate.
   */
  others: Variant[];
  currency: string;
  onSave: (variant: Variant) => void;
  onClose: () => void;
}

/** Form values, as typed. */
interface Values {
  sku: string;
  name: string;
  price: string;
  stock: string;
}

export function VariantSheet({ variant, others, currency, onSave, onClose }: Props) {
  const { t } = useTranslation();
  // Worked out anew on each render, but useState takes only the first result. It then serves as
  // the starting point for detecting unsaved input.
  const before = fillVariant(variant);
  const [values, setValues] = useState(before);
  const { check, formOf } = useFault<Values>();
  const form = formOf(values, (changes) => setValues((now) => ({ ...now, ...changes })));
  // The order of the spread matters. The empty attributes and the key from the SKU are defaults
  // for a new variant, an existing variant then overrides them, and the typed fields come last. So
  // a variant with key "A1" whose SKU is changed to "B2" keeps the key "A1".
  const save = () => {
    onSave({
      attributes: {},
      key: values.sku.trim(),
      ...variant,
      sku: values.sku.trim(),
      name: values.name.trim(),
      price: readAmount(values.price),
      stock: readWholeNumber(values.stock) ?? 0,
    });
    onClose();
  };
  // Comparing as JSON works because both objects hold only strings and keep the same field order
  // when changes are merged in.
  return (
    <Sheet
      title={t(variant ? "market.product.editVariant" : "market.product.addVariant")}
      onClose={onClose}
      isUnsaved={JSON.stringify(values) !== JSON.stringify(before)}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} onPress={onClose} />
          <Button title={t("common.save")} onPress={() => check(findVariantFault(values, others), save)} />
        </ButtonRow>
      }
    >
      <FormField
        form={form}
        name="sku"
        label={t("market.product.sku")}
        placeholder={t("market.product.skuPlaceholder")}
        autoCapitalize="characters"
        maxLength={100}
      />
      <FormField
        form={form}
        name="name"
        label={t("market.product.variantName")}
        placeholder={t("market.product.variantNamePlaceholder")}
        maxLength={100}
      />
      <FieldPair>
        <FormField
          form={form}
          name="price"
          label={`${t("market.product.priceOverride")}, ${currency}`}
          placeholder={t("market.product.sameAsBase")}
          keyboardType="decimal-pad"
        />
        <FormField
          form={form}
          name="stock"
          label={t("market.product.stock")}
          placeholder="0"
          keyboardType="number-pad"
        />
      </FieldPair>
    </Sheet>
  );
}

/**
 * An undefined price becomes a blank field, meaning the base price applies, whereas a price of 0
 * is kept and written out. A new variant starts with a stock of 10.
 */
const fillVariant = ({ sku, name, price, stock }: Partial<Variant> = {}): Values => ({
  sku: sku ?? "",
  name: name ?? "",
  price: price === undefined ? "" : writeAmount(price),
  stock: String(stock ?? 10),
});

/**
 * Returns the first fault only, in the order SKU, price, stock, and undefined when the input can
 * be saved.
 */
export function findVariantFault(
  { sku, price, stock }: Values,
  others: { sku: string }[],
): Fault<Values> | undefined {
  const fault = (field: keyof Values, text: TextKey) => ({ field, text });
  if (!sku.trim()) return fault("sku", "market.product.skuRequired");
  // Both sides go through readCode, so SKUs count as equal by their normalised form and not by the
  // exact typing.
  if (others.some((other) => readCode(other.sku) === readCode(sku)))
    return fault("sku", "market.product.skuDuplicate");
  // A blank price is accepted; text that can't be read as an amount is not.
  if (price.trim() && readAmount(price) === undefined) return fault("price", "market.product.priceRequired");
  if (readWholeNumber(stock) === undefined) return fault("stock", "market.product.stockInvalid");
}
