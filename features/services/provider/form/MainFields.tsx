/*
 * Edits the main details of a service within a form that the parent owns. The three select fields
 * share one helper for their label, value and handlers, and one piece of local state that says
 * which of them is open. The chosen channel decides which further field appears: a link, an
 * address or neither. Each edit goes straight to the parent's form, so what is shown here always
 * comes from there.
 */
import { useTranslation } from "core/language/useTranslation";
import lengths from "core/lengths.json";
import { Card } from "core/ui/Card";
import { type Form, FormField } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import Globe from "lucide-react-native/icons/globe";
import MapPin from "lucide-react-native/icons/map-pin";
import Video from "lucide-react-native/icons/video";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { getCategoryIcon, nameCategory, nameChannel } from "../../categoryLook";
import { categories, channels } from "../../serviceRecords";
import { ChoiceField } from "./ChoiceField";
import { needsLink, type ServiceValues } from "./serviceValues";

/** Title, description, category, format and access. */
export function MainFields({ form }: { form: Form<ServiceValues> }) {
  const { t } = useTranslation();
  const { values, change } = form;
  // Only one select field is open at a time.
  const [open, setOpen] = useState<"category" | "channel" | "accessType">();
  // Works because the three names serve at once as keys of the form's values, as translation keys
  // and as the state of the open field. A new select field has to fit all three.
  const describe = (name: NonNullable<typeof open>) => ({
    label: t(`portal.createService.fields.${name}`),
    value: values[name],
    isOpen: open === name,
    // Pressing the open field closes it, and pressing another one moves the opening there, which
    // closes the first without further work.
    onToggle: () => setOpen(open === name ? undefined : name),
    // Choosing a category changes that one value, while choosing an access type passes the tariffs
    // along too. Choosing a channel likewise leaves the link and the address alone, so text typed
    // into a field that is now hidden isn't cleared here. The list closes after each choice, even
    // if the value is the same as before.
    onChange: (value: string) => {
      // The prices of a free service are stored as 0, so the shown ones have to be sent when it becomes paid again.
      change(name === "accessType" ? { accessType: value, tariffs: values.tariffs } : { [name]: value });
      setOpen(undefined);
    },
  });
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("portal.createService.sections.mainInfo")}</Text>
      <FormField
        form={form}
        name="title"
        label={t("portal.createService.fields.serviceTitle")}
        placeholder={t("portal.createService.placeholders.serviceTitle")}
        maxLength={200}
      />
      <FormField
        form={form}
        name="description"
        label={t("portal.createService.fields.description")}
        placeholder={t("portal.createService.placeholders.description")}
        maxLength={lengths.text}
        multiline
      />
      <ChoiceField
        {...describe("category")}
        icon={getCategoryIcon(values.category)}
        options={categories.map((value) => ({
          value,
          title: nameCategory(value, t),
          icon: getCategoryIcon(value),
        }))}
      />
      <ChoiceField
        {...describe("channel")}
        icon={values.channel === "offline" ? MapPin : Video}
        options={channels.map((value) => ({ value, title: nameChannel(value, t) }))}
      />
      <ChoiceField
        {...describe("accessType")}
        icon={Globe}
        options={(["paid", "free", "subscription", "invite"] as const).map((value) => ({
          value,
          title: t(`portal.createService.accessTypes.${value}`),
        }))}
      />
      {needsLink(values.channel) ? (
        <FormField
          form={form}
          name="channelLink"
          label={t("portal.createService.fields.channelLink")}
          placeholder="https://..."
          keyboardType="url"
          autoCapitalize="none"
          maxLength={lengths.paragraph}
        />
      ) : null}
      {values.channel === "offline" ? (
        <FormField
          form={form}
          name="offlineAddress"
          label={t("portal.createService.fields.offlineAddress")}
          placeholder={t("portal.createService.placeholders.offlineAddress")}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 14, overflow: "hidden" } });
