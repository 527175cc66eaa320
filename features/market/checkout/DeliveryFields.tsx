import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { Field } from "core/ui/Field";
import type { Ref } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import type { SectionProps } from "./orderDetails";

export function DeliveryFields({
  details,
  onChange,
  addressRef,
}: SectionProps & { addressRef: Ref<TextInput> }) {
  const { t } = useTranslation();
  const { deliveryType, deliveryAddress, deliveryNote } = details;
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("market.checkout.deliveryMethod")}
        value={deliveryType}
        options={[
          { value: "delivery", emoji: "🚚", title: t("market.checkout.delivery") },
          { value: "pickup", emoji: "🏪", title: t("market.checkout.pickup") },
        ]}
        onChange={(value) => onChange({ deliveryType: value })}
      />
      {deliveryType === "delivery" ? (
        <>
          <Field
            ref={addressRef}
            label={t("market.checkout.address")}
            placeholder={t("market.checkout.addressPlaceholder")}
            value={deliveryAddress}
            onChange={(value) => onChange({ deliveryAddress: value })}
            autoComplete="street-address"
            multiline
            isLow
            maxLength={300}
          />
          <Field
            label={t("market.checkout.notes")}
            placeholder={t("market.checkout.notesPlaceholder")}
            value={deliveryNote}
            onChange={(value) => onChange({ deliveryNote: value })}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12 } });
