/*
 * Lets the buyer choose between paying externally and paying in QMX. The choice goes straight into
 * the shared form. With QMX chosen, the wallet's balance note appears and gets the price and the
 * state of the placing.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import type { Form } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { BalanceNote } from "features/wallet";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";

interface Props {
  form: Form<OrderDetails>;
  /**
   * Undefined while the price of a line is unknown.
   */
  price?: number;
  /** Paying in QMX is only possible for prices in roubles. */
  isInRoubles: boolean;
  /**
   * Taken from `BalanceNote` itself, so the type follows that component if its needs change.
   */
  payment: ComponentProps<typeof BalanceNote>["payment"];
}

/**
 * Outside roubles the QMX option is disabled and a caption says why. The screen has already set
 * the method to "external" by then, so a disabled option isn't shown as chosen.
 */
export function PaymentChoice({ form: { values, change }, price, isInRoubles, payment }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("market.checkout.payment")}
        value={values.paymentMethod}
        options={[
          { value: "external", emoji: "💳", title: t("market.checkout.external") },
          { value: "qmx", emoji: "🪙", title: "QMX", disabled: !isInRoubles },
        ]}
        onChange={(paymentMethod) => change({ paymentMethod })}
      />
      {values.paymentMethod === "qmx" ? <BalanceNote price={price} payment={payment} /> : null}
      {isInRoubles ? null : (
        <Text kind="caption" tone="secondary">
          {t("market.checkout.onlyRub")}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
