import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import { BalanceNote } from "features/wallet";
import Banknote from "lucide-react-native/icons/banknote";
import CreditCard from "lucide-react-native/icons/credit-card";
import Sparkles from "lucide-react-native/icons/sparkles";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";

interface Props {
  value: OrderDetails["paymentMethod"];
  price: number;
  payment: ComponentProps<typeof BalanceNote>["payment"];
  onChange: (changes: Partial<OrderDetails>) => void;
}

export function PaymentChoice({ value, price, payment, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("cafe.cart.paymentMethod")}
        value={value}
        options={[
          { value: "cash", icon: Banknote, title: t("cafe.cart.cash") },
          { value: "card_terminal", icon: CreditCard, title: t("cafe.cart.card") },
          { value: "qmx", icon: Sparkles, title: "QMX" },
        ]}
        onChange={(paymentMethod) => onChange({ paymentMethod })}
      />
      {value === "qmx" ? <BalanceNote price={price} payment={payment} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
