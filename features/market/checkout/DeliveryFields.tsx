/*
 * Lets the buyer choose between delivery and pickup and asks for an address and a note when
 * delivery is chosen. The choice is read from the shared form and written back to it, so the
 * address rule in the checkout screen follows it at once.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { type Form, FormField } from "core/ui/FormField";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";

export function DeliveryFields({ form }: { form: Form<OrderDetails> }) {
  const { t } = useTranslation();
  // Choosing pickup hides the text fields but changes nothing except `deliveryType`. An address
  // typed before stays in the form and is there again when the buyer returns to delivery.
  const { deliveryType } = form.values;
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("market.checkout.deliveryMethod")}
        value={deliveryType}
        options={[
          { value: "delivery", emoji: "🚚", title: t("market.checkout.delivery") },
          { value: "pickup", emoji: "🏪", title: t("market.checkout.pickup") },
        ]}
        onChange={(value) => form.change({ deliveryType: value })}
      />
      {deliveryType === "delivery" ? (
        <>
          <FormField
            form={form}
            name="deliveryAddress"
            label={t("market.checkout.address")}
            placeholder={t("market.checkout.addressPlaceholder")}
            autoComplete="street-address"
            multiline
            isLow
            maxLength={300}
          />
          <FormField
            form={form}
            name="deliveryNote"
            label={t("market.checkout.notes")}
            placeholder={t("market.checkout.notesPlaceholder")}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12 } });
