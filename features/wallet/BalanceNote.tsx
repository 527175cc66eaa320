import { isUnanswered } from "core/api/failure";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { ShortageNote } from "./ShortageNote";
import { useFreshWallet } from "./WalletProvider";

interface Props {
  price?: number;
  /** While it runs, and after a lost response, the price may already be deducted. */
  payment: { isRunning: boolean; error: unknown };
}

/** Shown below the option to pay with QMX: the balance, and the missing amount. */
export function BalanceNote({ price = 0, payment }: Props) {
  const { t } = useTranslation();
  const { amount } = useFormat();
  const { regularBalance } = useFreshWallet();
  const isPerhapsPaid = payment.isRunning || isUnanswered(payment.error);
  const missing = regularBalance === undefined || isPerhapsPaid ? 0 : price - regularBalance;
  return (
    <>
      <Text kind="label" tone="secondary">
        {t("wallet.payment.balance", { balance: amount(regularBalance) })}
      </Text>
      {missing > 0 ? <ShortageNote missing={missing} /> : null}
    </>
  );
}
