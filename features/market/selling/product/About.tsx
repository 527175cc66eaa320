/*
 * Draws the descriptive part of the product form: texts, category and product type, plus a link
 * field for digital goods. It keeps no state; values are read from the shared form and edits go
 * back through its change function, so the parent can check and save everything together.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { type Form, FormField } from "core/ui/FormField";
import { Section } from "core/ui/Section";
import { productCategoriesQuery } from "../../marketQueries";
import { CategoryField } from "../CategoryField";
import type { ProductValues } from "./productValues";

interface Props {
  form: Form<ProductValues>;
}

/** Name, description and category. */
export function About({ form }: Props) {
  const { t } = useTranslation();
  // change takes only the fields that differ, which is why the type cards below can pass
  // productType alone.
  const { values, change } = form;
  // The link field exists only for "digital". Switching to "physical" hides it, but the change
  // sent here touches productType alone and doesn't empty digitalUrl. The same value makes the
  // edit screen show or hide its shipping section.
  return (
    <>
      <Section title={t("market.shop.basicInfo")}>
        <FormField
          form={form}
          name="name"
          label={`${t("market.product.name")} *`}
          placeholder={t("market.product.namePlaceholder")}
          maxLength={200}
        />
        <FormField
          form={form}
          name="shortDescription"
          label={t("market.product.shortDesc")}
          placeholder={t("market.product.shortDescPlaceholder")}
          multiline
          isLow
          maxLength={250}
        />
        <FormField
          form={form}
          name="fullDescription"
          label={t("market.product.fullDesc")}
          placeholder={t("market.product.fullDescPlaceholder")}
          multiline
          maxLength={10_000}
        />
      </Section>
      <CategoryField
        title={t("market.product.category")}
        query={productCategoriesQuery(useUserId())}
        form={form}
      />
      <ChoiceCards
        label={t("market.product.type")}
        value={values.productType}
        options={[
          { value: "physical", emoji: "📦", title: t("market.product.physical") },
          { value: "digital", emoji: "💾", title: t("market.product.digital") },
        ]}
        onChange={(productType) => change({ productType })}
      />
      {values.productType === "digital" ? (
        <FormField
          form={form}
          name="digitalUrl"
          label={t("market.product.digitalUrl")}
          placeholder="https://..."
          keyboardType="url"
          autoCapitalize="none"
          maxLength={2000}
        />
      ) : null}
    </>
  );
}
