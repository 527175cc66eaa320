import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { Text } from "core/ui/Text";
import { BalanceNote } from "features/wallet";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";

interface Props {
  value: OrderDetails["paymentMethod"];
  price?: number;
  /** Nothing else has a price in QMX. */
  isInRoubles: boolean;
  payment: ComponentProps<typeof BalanceNote>["payment"];
  onChange: (changes: Partial<OrderDetails>) => void;
}

export function PaymentChoice({ value, price, isInRoubles, payment, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("market.checkout.payment")}
        value={value}
        options={[
          { value: "external", emoji: "💳", title: t("market.checkout.external") },
          { value: "qmx", emoji: "🪙", title: "QMX", disabled: !isInRoubles },
        ]}
        onChange={(paymentMethod) => onChange({ paymentMethod })}
      />
      {value === "qmx" ? <BalanceNote price={price} payment={payment} /> : null}
      {isInRoubles ? null : (
        <Text kind="caption" tone="secondary">
          {t("market.checkout.onlyRub")}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
