/*
 * Draws the ad's title and description, with a running count of characters.
 */
import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";
import { type AdValues, shortestDescription } from "./adValues";

export function About({ form }: { form: Form<AdValues> }) {
  const { t } = useTranslation();
  // Counts blanks too. The label sets it against shortestDescription, the length to reach; the
  // most that can be typed is 5000.
  const { length } = form.values.description;
  return (
    <>
      <FormField
        form={form}
        name="title"
        label={t("ads.create.adTitle")}
        placeholder={t("ads.create.adTitle")}
        maxLength={200}
      />
      <FormField
        form={form}
        name="description"
        label={`${t("ads.create.description")} (${length}/${shortestDescription})`}
        placeholder={t("ads.create.descriptionPlaceholder")}
        multiline
        maxLength={5000}
      />
    </>
  );
}
