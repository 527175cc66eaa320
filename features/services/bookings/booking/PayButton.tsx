import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { ShortageNote } from "features/wallet";
import type { BookingChoice } from "./useBooking";

/** Footer button with the price, or a hint at what is missing: a time or money. */
export function PayButton({ booking }: { booking: BookingChoice }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { tariff, start, hour, shortfall, isRunning, book } = booking;
  if (!tariff || !start)
    return <Button title={t("portal.serviceBooking.cta.chooseParams")} onPress={book} disabled />;

  const summary = [format.weekdayAndDay(start.slice(0, 10)), hour, format.price(tariff.price, "₵")];
  return (
    <>
      <Text kind="label" align="center">
        {summary.join(" · ")}
      </Text>
      {/* A finished payment has lowered the balance, which would show a shortage. */}
      {shortfall && !isRunning ? (
        <ShortageNote missing={shortfall} />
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
