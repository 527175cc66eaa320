/*
 * Lets the guest pick one of three payment methods and writes the pick into the checkout form. The
 * form is the single source of the selection, so nothing is stored here. While "qmx" is chosen, a
 * balance note for the price is shown below the cards.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import type { Form } from "core/ui/FormField";
import { BalanceNote } from "features/wallet";
import Banknote from "lucide-react-native/icons/banknote";
import CreditCard from "lucide-react-native/icons/credit-card";
import Sparkles from "lucide-react-native/icons/sparkles";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";

interface Props {
  form: Form<OrderDetails>;
  price: number;
  /**
   * Typed from the props of `BalanceNote`, as the value is only handed on to it and has to follow
   * its type.
   */
  payment: ComponentProps<typeof BalanceNote>["payment"];
}

export function PaymentChoice({ form: { values, change }, price, payment }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <ChoiceCards
        label={t("cafe.cart.paymentMethod")}
        value={values.paymentMethod}
        options={[
          { value: "cash", icon: Banknote, title: t("cafe.cart.cash") },
          { value: "card_terminal", icon: CreditCard, title: t("cafe.cart.card") },
          { value: "qmx", icon: Sparkles, title: "QMX" },
        ]}
        onChange={(paymentMethod) => change({ paymentMethod })}
      />
      {values.paymentMethod === "qmx" ? <BalanceNote price={price} payment={payment} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
