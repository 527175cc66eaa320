/*
 * Holds the number sections of the product form: price, stock and shipping. Each is a separate
 * component because the edit screen shows shipping only for physical products and places the
 * variants between stock and shipping. All of them work on the same form object and keep no state.
 */
import { useTranslation } from "core/language/useTranslation";
import { FieldPair } from "core/ui/FieldPair";
import { type Form, FormField } from "core/ui/FormField";
import { Section } from "core/ui/Section";
import { SwitchRow } from "core/ui/SwitchRow";
import type { ProductValues } from "./productValues";

interface Props {
  form: Form<ProductValues>;
}

export function Price({ form }: Props) {
  const { t } = useTranslation();
  // The currency belongs to the form's values, so both price labels follow the product and not a
  // fixed currency.
  const { currency } = form.values;
  return (
    <Section title={t("market.product.pricing")}>
      <FieldPair>
        <FormField
          form={form}
          name="basePrice"
          label={`${t("market.product.basePrice")}, ${currency} *`}
          placeholder="0"
          keyboardType="decimal-pad"
        />
        <FormField
          form={form}
          name="salePrice"
          label={`${t("market.product.salePrice")}, ${currency}`}
          placeholder={t("market.product.optional")}
          keyboardType="decimal-pad"
        />
      </FieldPair>
    </Section>
  );
}

export function Stock({ form }: Props) {
  const { t } = useTranslation();
  const { values, change } = form;
  // The quantity is asked for only when stock is tracked and the product has no variants, since
  // each variant carries its own stock. With trackStock on and hasVariants on, just the switch
  // remains.
  return (
    <Section title={t("market.product.inventory")}>
      <SwitchRow
        title={t("market.product.trackStock")}
        value={values.trackStock}
        onChange={(trackStock) => change({ trackStock })}
      />
      {values.trackStock && !values.hasVariants ? (
        <FormField
          form={form}
          name="stock"
          label={t("market.product.stockQty")}
          placeholder="0"
          keyboardType="number-pad"
        />
      ) : null}
    </Section>
  );
}

/**
 * Both labels lack the asterisk that marks the base price as required.
 */
export function Shipping({ form }: Props) {
  const { t } = useTranslation();
  return (
    <Section title={t("market.product.shipping")}>
      <FieldPair>
        <FormField
          form={form}
          name="weight"
          label={t("market.product.weight")}
          placeholder="0.5"
          keyboardType="decimal-pad"
        />
        <FormField
          form={form}
          name="dimensions"
          label={t("market.product.dimensions")}
          placeholder={t("market.product.dimensionsPlaceholder")}
          maxLength={100}
        />
      </FieldPair>
    </Section>
  );
}
