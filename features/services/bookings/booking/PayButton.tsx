import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import { formatBalance, getCurrencyName, useWallet } from "features/wallet";
import type { BookingChoice } from "./useBooking";

/** Says what is still missing: a choice, money, or nothing but the press; and what will be paid for, wherever one has scrolled. */
export function PayButton({ booking }: { booking: BookingChoice }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { formattedTotalBalance } = useWallet();
  const { tariff, start, hour, shortfall, isRunning, book } = booking;
  if (!tariff || !start)
    return <Button title={t("portal.serviceBooking.cta.chooseParams")} onPress={book} disabled />;

  const explain = async () => {
    const isGoing = await dialog.confirm({
      title: t("portal.serviceBooking.balance.insufficientTitle", { currency: getCurrencyName() }),
      message: t("portal.serviceBooking.balance.insufficientMessage", {
        required: formatBalance(tariff.price),
        balance: formattedTotalBalance,
        missing: formatBalance(shortfall),
      }),
      yes: t("wallet.title"),
    });
    if (isGoing) open("Wallet");
  };
  const summary = [format.weekdayAndDay(start.slice(0, 10)), hour, format.price(tariff.price, "₵")];
  return (
    <>
      <Text kind="label" align="center">
        {summary.join(" · ")}
      </Text>
      {shortfall ? (
        <Button kind="secondary" title={t("portal.serviceBooking.cta.topUp")} onPress={explain} />
      ) : (
        <Button
          title={t("portal.serviceBooking.cta.confirmPay")}
          onPress={book}
          busy={isRunning}
          disabled={shortfall === undefined}
        />
      )}
    </>
  );
}
