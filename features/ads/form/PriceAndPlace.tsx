/*
 * Draws the ad's price, city and use of the profile, all kept in the form passed in. Marking an ad
 * as free hides the price without clearing it, so the typed text returns with the switch.
 */
import { useTranslation } from "core/language/useTranslation";
import { CityFormField } from "core/location/CityFormField";
import { type Form, FormField } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import type { AdValues } from "./adValues";

export function PriceAndPlace({ form }: { form: Form<AdValues> }) {
  const { t } = useTranslation();
  // The currency is shown in the price's label but can't be changed here: an ad in INR asks for
  // its price in INR.
  const { values, change } = form;
  return (
    <>
      <SwitchRow
        title={t("ads.price.free")}
        value={values.isFree}
        onChange={(isFree) => change({ isFree })}
      />
      {values.isFree ? null : (
        <FormField
          form={form}
          name="price"
          label={`${t("ads.create.price")}, ${values.currency}`}
          placeholder={t("ads.price.negotiable")}
          keyboardType="decimal-pad"
        />
      )}
      <CityFormField form={form} label={t("ads.filters.city")} placeholder={t("ads.filters.city")} />
      <SwitchRow
        title={t("ads.create.useProfile")}
        detail={t("ads.create.useProfileHint")}
        value={values.showProfile}
        onChange={(showProfile) => change({ showProfile })}
      />
    </>
  );
}
