import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import type { Ref } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import type { SectionProps } from "./orderDetails";

export function ContactFields({ details, onChange, nameRef }: SectionProps & { nameRef: Ref<TextInput> }) {
  const { t } = useTranslation();
  const { buyerName, buyerPhone, buyerEmail, buyerNote } = details;
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("market.checkout.contact")}</Text>
      <Field
        ref={nameRef}
        label={t("market.checkout.name")}
        placeholder={t("market.checkout.namePlaceholder")}
        value={buyerName}
        onChange={(value) => onChange({ buyerName: value })}
        autoComplete="name"
      />
      <Field
        label={t("market.checkout.phone")}
        placeholder="+7 999 123 45 67"
        value={buyerPhone}
        onChange={(value) => onChange({ buyerPhone: value })}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <Field
        label={t("market.checkout.email")}
        placeholder="name@example.com"
        value={buyerEmail}
        onChange={(value) => onChange({ buyerEmail: value })}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
      />
      <Field
        label={t("market.checkout.note")}
        placeholder={t("market.checkout.notePlaceholder")}
        value={buyerNote}
        onChange={(value) => onChange({ buyerNote: value })}
        multiline
        isLow
        maxLength={2000}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12 } });
