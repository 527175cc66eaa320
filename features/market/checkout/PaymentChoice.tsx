import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { OrderDetails, SectionProps } from "./orderDetails";

interface Props extends Pick<SectionProps, "onChange"> {
  value: OrderDetails["paymentMethod"];
  /** Nothing else has a price in QMX. */
  isInRoubles: boolean;
}

export function PaymentChoice({ value, isInRoubles, onChange }: Props) {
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
      {isInRoubles ? null : (
        <Text kind="caption" tone="secondary">
          {t("market.checkout.onlyRub")}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
