import type { Translate } from "core/language/useTranslation";
import type { CafePaymentMethod } from "./cafeRecords";

/** Label of a payment method. Orders in QMX are already paid, so the staff needn't collect money. */
export function namePayment(method: CafePaymentMethod, t: Translate): string {
  if (method === "qmx") return "QMX";
  return t(method === "cash" ? "cafe.cart.cash" : "cafe.cart.card");
}
