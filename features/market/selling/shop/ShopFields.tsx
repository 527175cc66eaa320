/*
 * Lays out the fields of the shop form: pictures, category, basic details and contacts. It holds
 * no values of its own. What is shown comes from the form passed in, and edits go back through it,
 * either by a direct call of `change` or by fields that get the form and the name of their value.
 * Creating and editing a shop use the same fields.
 */
import { useTranslation } from "core/language/useTranslation";
import { CityFormField } from "core/location/CityFormField";
import { useUserId } from "core/session/UserProvider";
import { type Form, FormField } from "core/ui/FormField";
import { PictureBox } from "core/ui/PictureBox";
import { Section } from "core/ui/Section";
import ImageIcon from "lucide-react-native/icons/image";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";
import { shopCategoriesQuery } from "../../shops/shopsQueries";
import { CategoryField } from "../CategoryField";
import type { ShopValues } from "./shopValues";

interface Props {
  /**
   * Shared by both components here, so `Contacts` works on the same form as the rest.
   */
  form: Form<ShopValues>;
}

export function ShopFields({ form }: Props) {
  const { t } = useTranslation();
  // Needed for the two pictures only. They aren't text fields, so they read their value and report
  // a pick by hand, each changing just its own key.
  const { values, change } = form;
  // The asterisks mark the name and the city, the two fields that `findShopFault` requires. They
  // are plain text in the labels, so they have to be kept in step with that function by hand.
  // `useUserId` is called inside the markup, which is fine for a hook as long as this part is
  // rendered unconditionally.
  return (
    <>
      <Section title={t("market.shop.branding")}>
        <View style={styles.pictures}>
          <PictureBox
            label={t("market.shop.logo")}
            icon={Store}
            picture={values.logo}
            onPick={(logo) => change({ logo })}
            style={styles.logo}
          />
          <PictureBox
            label={t("market.shop.cover")}
            icon={ImageIcon}
            picture={values.cover}
            onPick={(cover) => change({ cover })}
            style={styles.cover}
          />
        </View>
      </Section>
      <CategoryField title={t("market.shop.category")} query={shopCategoriesQuery(useUserId())} form={form} />
      <Section title={t("market.shop.basicInfo")}>
        <FormField
          form={form}
          name="name"
          label={`${t("market.shop.name")} *`}
          placeholder={t("market.shop.namePlaceholder")}
          maxLength={200}
        />
        <FormField
          form={form}
          name="description"
          label={t("market.shop.description")}
          placeholder={t("market.shop.descPlaceholder")}
          multiline
          maxLength={2000}
        />
        <CityFormField
          form={form}
          label={`${t("market.shop.city")} *`}
          placeholder={t("market.shop.cityPlaceholder")}
          maxLength={100}
        />
        <FormField
          form={form}
          name="address"
          label={t("market.shop.address")}
          placeholder={t("market.shop.addressPlaceholder")}
          autoComplete="street-address"
        />
      </Section>
      <Contacts form={form} />
    </>
  );
}

/**
 * All contacts are optional, and `findShopFault` doesn't look at them, so they are sent as typed
 * apart from outer spaces. Capitalization is turned off for the email, the user names and the
 * website, because a keyboard would otherwise start them with a capital letter. The placeholders
 * are only examples and never become values.
 */
function Contacts({ form }: Props) {
  const { t } = useTranslation();
  return (
    <Section title={t("market.shop.contactInfo")}>
      <FormField
        form={form}
        name="phone"
        label={t("market.shop.phone")}
        placeholder="+7 999 123 45 67"
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <FormField
        form={form}
        name="email"
        label={t("market.shop.email")}
        placeholder="shop@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <FormField
        form={form}
        name="telegram"
        label={t("market.shop.telegram")}
        placeholder="@username"
        autoCapitalize="none"
      />
      <FormField
        form={form}
        name="instagram"
        label={t("market.shop.instagram")}
        placeholder="@shopname"
        autoCapitalize="none"
      />
      <FormField
        form={form}
        name="website"
        label={t("market.shop.website")}
        placeholder="https://shop.example.com"
        keyboardType="url"
        autoCapitalize="none"
      />
    </Section>
  );
}

/**
 * The logo is a circle, as its radius of 52 is half of its side of 104. The cover has the same
 * height and takes the rest of the row.
 */
const styles = StyleSheet.create({
  pictures: { flexDirection: "row", gap: 12 },
  logo: { width: 104, height: 104, borderRadius: 52 },
  cover: { flex: 1, height: 104 },
});
