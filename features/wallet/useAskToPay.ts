import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";

/** Returns a function that asks for confirmation of a payment, with its purpose and price. */
export function useAskToPay() {
  const { t } = useTranslation();
  const format = useFormat();
  return (title: string, price: number, warning = ""): Promise<boolean> => {
    const charge = price ? t("wallet.payment.charge", { price: format.number(price) }) : "";
    return dialog.confirm({
      title,
      message: [charge, warning].filter(Boolean).join(" ") || undefined,
      yes: t(price ? "wallet.payment.pay" : "wallet.payment.agree"),
    });
  };
}
