/*
 * Turns prices into translated text, with the number in the user's format and a separate
 * translation for each currency.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import type { ZevoPrice, ZevoStoreItem } from "../records/storeRecords";

/** Formats prices. */
export function usePrice() {
  const { t } = useTranslation();
  const { number } = useFormat();
  const format = ({ amount, currency }: ZevoPrice) =>
    t(`portal.zevo.store.${currency}Price`, { amount: number(amount) });
  return {
    format,
    /** Shows both prices if the item has two. */
    ofItem({ bonusPrice, realPrice }: ZevoStoreItem): string {
      const prices: ZevoPrice[] = [
        { currency: "bonus", amount: bonusPrice },
        { currency: "real", amount: realPrice },
      ];
      // A price of 0 means that the item isn't sold in that currency. With 50 and 0, just the
      // bonus price is shown.
      const asked = prices.filter(({ amount }) => amount > 0);
      // Joining an empty list gives an empty string, so `||` is needed here to reach the fallback
      // text.
      return asked.map(format).join(" / ") || t("portal.zevo.store.priceUnavailable");
    },
  };
}
