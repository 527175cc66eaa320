/*
 * Lays out the text fields and service switches of the cafe form in four titled sections. It keeps
 * no state of its own: the text fields get the whole form plus the name of their field, while the
 * switches read form.values and report through form.change. The values belong to the screen that
 * passes the form in, so an edit becomes visible once that screen renders again with new values.
 */
import { useTranslation } from "core/language/useTranslation";
import { CityFormField } from "core/location/CityFormField";
import { FieldPair } from "core/ui/FieldPair";
import { type Form, FormField } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import Info from "lucide-react-native/icons/info";
import MapPin from "lucide-react-native/icons/map-pin";
import Phone from "lucide-react-native/icons/phone";
import Truck from "lucide-react-native/icons/truck";
import { IconSection } from "../IconSection";
import type { CafeValues } from "./cafeValues";

/** Placeholders serve as field labels. */
export function CafeFields({ form }: { form: Form<CafeValues> }) {
  // Name and city are limited to 100 characters, while the other fields set no limit here.
  // Automatic capitals are turned off for the website and the two social accounts, where a capital
  // first letter would be unwanted. The keyboard types merely suit the expected input and do not
  // validate it.
  const { t } = useTranslation();
  // Each switch passes an object with its single field, such as { hasDelivery: true }, so it
  // cannot overwrite its neighbours with old values.
  const { values, change } = form;
  return (
    <>
      <IconSection icon={Info} title={t("cafe.form.basicInfo")}>
        <FormField form={form} name="name" placeholder={t("cafe.form.name")} maxLength={100} />
        <FormField form={form} name="description" placeholder={t("cafe.form.description")} multiline />
      </IconSection>
      <IconSection icon={MapPin} title={t("cafe.form.location")}>
        <CityFormField form={form} placeholder={t("cafe.form.city")} maxLength={100} />
        <FormField
          form={form}
          name="address"
          placeholder={t("cafe.form.address")}
          autoComplete="street-address"
        />
      </IconSection>
      <IconSection icon={Phone} title={t("cafe.form.contactSocial")}>
        <FormField
          form={form}
          name="phone"
          placeholder={t("cafe.form.phone")}
          keyboardType="phone-pad"
          autoComplete="tel"
        />
        <FormField
          form={form}
          name="website"
          placeholder={t("cafe.form.website")}
          keyboardType="url"
          autoCapitalize="none"
        />
        <FieldPair>
          <FormField form={form} name="telegram" placeholder="Telegram" autoCapitalize="none" />
          <FormField form={form} name="instagram" placeholder="Instagram" autoCapitalize="none" />
        </FieldPair>
      </IconSection>
      <IconSection icon={Truck} title={t("cafe.form.services")}>
        <SwitchRow
          title={t("cafe.form.dineIn")}
          value={values.hasDineIn}
          onChange={(hasDineIn) => change({ hasDineIn })}
        />
        <SwitchRow
          title={t("cafe.form.takeaway")}
          value={values.hasTakeaway}
          onChange={(hasTakeaway) => change({ hasTakeaway })}
        />
        <SwitchRow
          title={t("cafe.form.delivery")}
          value={values.hasDelivery}
          onChange={(hasDelivery) => change({ hasDelivery })}
        />
      </IconSection>
    </>
  );
}
