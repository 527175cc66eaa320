/*
 * Shows the inputs for the buyer's name, phone, email and note. Each is tied to the shared form by
 * the name of its field in `OrderDetails`, so the text lives in the checkout screen and not here.
 */
import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";

/**
 * Of these fields, `findMissing` requires just the name; phone and email may stay empty. The note
 * can start with text, because the screen writes `prefillBuyerNote` into `buyerNote`.
 */
export function ContactFields({ form }: { form: Form<OrderDetails> }) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("market.checkout.contact")}</Text>
      <FormField
        form={form}
        name="buyerName"
        label={t("market.checkout.name")}
        placeholder={t("market.checkout.namePlaceholder")}
        autoComplete="name"
      />
      <FormField
        form={form}
        name="buyerPhone"
        label={t("market.checkout.phone")}
        placeholder="+7 999 123 45 67"
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <FormField
        form={form}
        name="buyerEmail"
        label={t("market.checkout.email")}
        placeholder="name@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <FormField
        form={form}
        name="buyerNote"
        label={t("market.checkout.note")}
        placeholder={t("market.checkout.notePlaceholder")}
        multiline
        isLow
        maxLength={2000}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12 } });
