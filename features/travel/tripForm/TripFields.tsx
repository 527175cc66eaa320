/*
 * Lays out the fields of a trip except its route: cover, title, theme, dates, number of
 * participants, cost and the longer texts. It holds no state. Values come from the form, and each
 * edit goes back through `change` with the one field it concerns. Faults come from the form too,
 * and are shown beside the field they name.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { PictureBox } from "core/ui/PictureBox";
import { Section } from "core/ui/Section";
import Camera from "lucide-react-native/icons/camera";
import UsersRound from "lucide-react-native/icons/users-round";
import Wallet from "lucide-react-native/icons/wallet";
import { StyleSheet } from "react-native";
import { getYatraThemeLabel, yatraThemes } from "../vocabulary";
import type { TripValues } from "./tripValues";

/**
 * Texts go through `FormField`, which takes the form and a field's name. The cover, the theme and
 * the dates use other controls, so their values and changes are connected by hand. The number of
 * participants remains text while it is edited, with at most 7 characters, and becomes a number on
 * saving.
 */
export function TripFields({ form }: { form: Form<TripValues> }) {
  const { t, language } = useTranslation();
  const { values, change, fault } = form;
  // The form holds one fault at a time, so at most one date shows an error. The names passed in
  // have to match those that `findTripFault` reports.
  const findError = (name: keyof TripValues) => (fault?.field === name ? fault.message : undefined);
  return (
    <>
      <PictureBox
        label={t("travel.form.addCover")}
        icon={Camera}
        picture={values.cover}
        size={{ maxWidth: 1200, maxHeight: 675 }}
        onPick={(cover) => change({ cover })}
        style={styles.cover}
      />
      <FormField
        form={form}
        name="title"
        label={t("travel.form.title")}
        placeholder={t("travel.form.titlePlaceholder")}
        maxLength={200}
      />
      <Section title={t("travel.form.destination")}>
        <ChipRow
          solid
          options={yatraThemes.map((theme) => ({ value: theme, title: getYatraThemeLabel(theme, language) }))}
          value={values.theme}
          onChange={(theme) => change({ theme })}
        />
      </Section>
      <Section title={t("travel.form.details")}>
        <DateField
          label={t("travel.form.start")}
          value={values.startDate}
          error={findError("startDate")}
          onChange={(startDate) => change({ startDate })}
        />
        <DateField
          label={t("travel.form.end")}
          value={values.endDate}
          error={findError("endDate")}
          onChange={(endDate) => change({ endDate })}
        />
        <FormField
          form={form}
          name="maxParticipants"
          icon={UsersRound}
          label={t("travel.form.maxParticipants")}
          placeholder="15"
          keyboardType="number-pad"
          maxLength={7}
        />
        <FormField
          form={form}
          name="costEstimate"
          icon={Wallet}
          label={t("travel.form.cost")}
          placeholder={t("travel.form.costPlaceholder")}
          maxLength={200}
        />
      </Section>
      <Section title={t("travel.form.description")}>
        <FormField
          form={form}
          name="description"
          placeholder={t("travel.form.descriptionPlaceholder")}
          multiline
        />
        <FormField
          form={form}
          name="requirements"
          placeholder={t("travel.form.requirementsPlaceholder")}
          multiline
        />
      </Section>
    </>
  );
}

/**
 * The height on screen is fixed, whereas the limits of 1200 by 675 given to `PictureBox` concern
 * the picked picture.
 */
const styles = StyleSheet.create({ cover: { height: 200 } });
