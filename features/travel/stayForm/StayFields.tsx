/*
 * Draws the input fields of a stay and keeps no state of its own. Values come from the form object
 * passed in, and edits go back through its change function or through field components that
 * receive the whole form. Checking and converting are left to findStayFault and writeStay in
 * stayValues, which is why price and capacity are edited as plain text here. Labels come from the
 * translations, while names of types and amenities are looked up in the vocabulary for the current
 * language.
 */
import { useTranslation } from "core/language/useTranslation";
import { CityFormField } from "core/location/CityFormField";
import { CheckGroup } from "core/ui/CheckGroup";
import { ChipRow } from "core/ui/ChipRow";
import { type Form, FormField } from "core/ui/FormField";
import { PictureBox } from "core/ui/PictureBox";
import { Section } from "core/ui/Section";
import { SwitchRow } from "core/ui/SwitchRow";
import Camera from "lucide-react-native/icons/camera";
import Phone from "lucide-react-native/icons/phone";
import { StyleSheet } from "react-native";
import { getAmenityLabel, getShelterTypeLabel, shelterAmenities, shelterTypes } from "../vocabulary";
import type { StayValues } from "./stayValues";

/**
 * The picture box shows and replaces only the first photo. A pick builds a new array from the new
 * photo and the remaining ones: with photos [a, b, c], picking x gives [x, b, c], and with no
 * photos it gives [x]. The field for the seva description exists only while the switch is on.
 * Switching it off hides the text but does not clear it here; writeStay leaves it out of the
 * request.
 */
export function StayFields({ form }: { form: Form<StayValues> }) {
  const { t, language } = useTranslation();
  // The handlers below pass change only the edited fields, so it has to merge them into the other
  // values.
  const { values, change } = form;
  return (
    <>
      <PictureBox
        label={t("travel.stayForm.photo")}
        icon={Camera}
        picture={values.photos[0] ?? ""}
        size={{ maxWidth: 1200, maxHeight: 800 }}
        onPick={(photo) => change({ photos: [photo, ...values.photos.slice(1)] })}
        style={styles.photo}
      />
      <Section title={t("travel.stayForm.type")}>
        <ChipRow
          solid
          options={shelterTypes.map((type) => ({ value: type, title: getShelterTypeLabel(type, language) }))}
          value={values.type}
          onChange={(type) => change({ type })}
        />
      </Section>
      <Section title={t("travel.stayForm.basics")}>
        <FormField form={form} name="title" placeholder={t("travel.stayForm.title")} maxLength={200} />
        <FormField
          form={form}
          name="description"
          placeholder={t("travel.stayForm.description")}
          multiline
          maxLength={10_000}
        />
      </Section>
      <Section title={t("travel.stayForm.place")}>
        <CityFormField form={form} placeholder={t("travel.stayForm.city")} maxLength={200} />
        <FormField form={form} name="address" placeholder={t("travel.stayForm.address")} maxLength={200} />
        <FormField
          form={form}
          name="pricePerNight"
          label={t("travel.stayForm.price")}
          placeholder={t("travel.stayForm.pricePlaceholder")}
          maxLength={200}
        />
        <FormField
          form={form}
          name="capacity"
          label={t("travel.stayForm.capacity")}
          placeholder={t("travel.stayForm.capacityPlaceholder")}
          keyboardType="number-pad"
          maxLength={7}
        />
        <CheckGroup
          solid
          label={t("travel.stayForm.amenities")}
          values={values.amenities}
          options={shelterAmenities}
          onChange={(amenities) => change({ amenities })}
          titleOf={(amenity) => getAmenityLabel(amenity, language)}
        />
      </Section>
      <SwitchRow
        title={t("travel.stayForm.seva")}
        value={values.sevaExchange}
        onChange={(sevaExchange) => change({ sevaExchange })}
      />
      {values.sevaExchange ? (
        <FormField
          form={form}
          name="sevaDescription"
          placeholder={t("travel.stayForm.sevaPlaceholder")}
          maxLength={2000}
        />
      ) : null}
      <Section title={t("travel.stayForm.contacts")}>
        <FormField
          form={form}
          name="phone"
          icon={Phone}
          placeholder={t("travel.stayForm.contact")}
          keyboardType="phone-pad"
          maxLength={50}
        />
        <FormField
          form={form}
          name="houseRules"
          placeholder={t("travel.stayForm.rules")}
          multiline
          maxLength={2000}
        />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ photo: { height: 200 } });
