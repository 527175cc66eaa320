import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { Text } from "core/ui/Text";
import { ShortageNote, useFreshWallet } from "features/wallet";
import { StyleSheet, View } from "react-native";
import type { OrderDetails, SectionProps } from "./orderDetails";

interface Props extends Pick<SectionProps, "onChange"> {
  value: OrderDetails["paymentMethod"];
  price?: number;
  /** Nothing else has a price in QMX. */
  isInRoubles: boolean;
  /** Perhaps the balance has paid already. */
  isUnanswered: boolean;
}

export function PaymentChoice({ value, price = 0, isInRoubles, isUnanswered, onChange }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { regularBalance } = useFreshWallet();
  const missing = regularBalance === undefined || isUnanswered ? 0 : price - regularBalance;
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
      {value === "qmx" ? (
        <Text kind="label" tone="secondary">
          {t("market.checkout.balance", { balance: format.amount(regularBalance) })}
        </Text>
      ) : null}
      {value === "qmx" && missing > 0 ? <ShortageNote missing={missing} /> : null}
      {isInRoubles ? null : (
        <Text kind="caption" tone="secondary">
          {t("market.checkout.onlyRub")}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
