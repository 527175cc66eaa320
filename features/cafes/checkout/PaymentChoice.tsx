import { useTranslation } from "core/language/useTranslation";
import { ChoiceCards } from "core/ui/ChoiceCards";
import Banknote from "lucide-react-native/icons/banknote";
import CreditCard from "lucide-react-native/icons/credit-card";
import Sparkles from "lucide-react-native/icons/sparkles";
import type { OrderDetails } from "./orderDetails";

interface Props {
  value: OrderDetails["paymentMethod"];
  onChange: (changes: Partial<OrderDetails>) => void;
}

export function PaymentChoice({ value, onChange }: Props) {
  const { t } = useTranslation();
  return (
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
  );
}
