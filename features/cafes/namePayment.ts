import type { Translate } from "core/language/useTranslation";
import type { CafePaymentMethod } from "./cafeRecords";

/** Staff has to know whom to ask for money: QMX are paid already. */
export function namePayment(method: CafePaymentMethod, t: Translate): string {
  if (method === "qmx") return "QMX";
  return t(method === "cash" ? "cafe.cart.cash" : "cafe.cart.card");
}
