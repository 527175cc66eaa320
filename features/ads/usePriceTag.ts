/*
 * Free wins over any price. A price of 0 or none reads as negotiable, and others are formatted
 * with their currency.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import type { Ad } from "./adRecords";

/** The price as text. */
export function usePriceTag({ isFree, price, currency }: Pick<Ad, "isFree" | "price" | "currency">): string {
  const { t } = useTranslation();
  const format = useFormat();
  if (isFree) return t("ads.price.free");
  return price ? format.price(price, currency) : t("ads.price.negotiable");
}
