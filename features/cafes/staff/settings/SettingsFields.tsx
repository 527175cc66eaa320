/*
 * Lays out the editable settings of a cafe in four sections: general, social, service options and
 * working hours. It keeps no state of its own: the values come in with the form, and edits go back
 * through it to the owner, which also does the saving. Text inputs take the whole form and find
 * their value by field name, while the switches read a value and report a change by hand.
 */
import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import AtSign from "lucide-react-native/icons/at-sign";
import Clock from "lucide-react-native/icons/clock";
import Coffee from "lucide-react-native/icons/coffee";
import Globe from "lucide-react-native/icons/globe";
import MapPin from "lucide-react-native/icons/map-pin";
import Phone from "lucide-react-native/icons/phone";
import Send from "lucide-react-native/icons/send";
import Settings from "lucide-react-native/icons/settings";
import Truck from "lucide-react-native/icons/truck";
import type { Cafe } from "../../cafeRecords";
import { IconSection } from "../IconSection";

/**
 * Each name passed to a FormField is a key of the cafe's record, so renaming a field there means
 * changing it here too. Website, Instagram and Telegram turn off automatic capitals, because the
 * keyboard would otherwise alter addresses and user names.
 */
export function SettingsFields({ form }: { form: Form<Cafe> }) {
  const { t } = useTranslation();
  // Needed only for the switches, which aren't form fields. Each one sends just its own key, such
  // as { hasDelivery: true }, and leaves the other settings out of the change.
  const { values, change } = form;
  return (
    <>
      <IconSection icon={Settings} title={t("cafe.settings.general")}>
        <FormField form={form} name="name" label={t("cafe.settings.name")} icon={Coffee} maxLength={100} />
        <FormField form={form} name="address" label={t("cafe.settings.address")} icon={MapPin} />
        <FormField
          form={form}
          name="phone"
          label={t("cafe.settings.phone")}
          icon={Phone}
          keyboardType="phone-pad"
        />
      </IconSection>
      <IconSection icon={Globe} title={t("cafe.settings.social")}>
        <FormField
          form={form}
          name="website"
          label={t("cafe.settings.website")}
          icon={Globe}
          keyboardType="url"
          autoCapitalize="none"
        />
        <FormField
          form={form}
          name="instagram"
          label={t("cafe.settings.instagram")}
          icon={AtSign}
          autoCapitalize="none"
        />
        <FormField
          form={form}
          name="telegram"
          label={t("cafe.settings.telegram")}
          icon={Send}
          autoCapitalize="none"
        />
      </IconSection>
      <IconSection icon={Truck} title={t("cafe.settings.serviceOptions")}>
        <SwitchRow
          title={t("cafe.settings.delivery")}
          value={values.hasDelivery}
          onChange={(hasDelivery) => change({ hasDelivery })}
        />
        <SwitchRow
          title={t("cafe.settings.takeaway")}
          value={values.hasTakeaway}
          onChange={(hasTakeaway) => change({ hasTakeaway })}
        />
        <SwitchRow
          title={t("cafe.settings.dineIn")}
          value={values.hasDineIn}
          onChange={(hasDineIn) => change({ hasDineIn })}
        />
      </IconSection>
      <IconSection icon={Clock} title={t("cafe.settings.workingHours")}>
        <FormField form={form} name="workingHours" label={t("cafe.settings.hours")} icon={Clock} />
      </IconSection>
    </>
  );
}
