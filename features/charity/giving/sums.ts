import { readAmount } from "core/language/readAmount";
import { readLeadingNumber } from "core/leadingNumber";

/** Before three digits, a comma or a point can only part the thousands: QMX come whole. */
const parting = /[.,](?=\d{3}(?!\d))/g;

/** The whole amount that somebody typed: "1 500", "1,500" and "1500 QMX" are the same. Gives 0 for what is none. */
export function readQmx(text: string): number {
  const digits = text.replace(parting, "");
  return Math.floor(readAmount(digits) ?? readLeadingNumber(digits));
}

/** What a gift costs. The platform gets a twentieth on top where the person wants that, halves rounded up. */
export function countSums(amount: number, includeTips: boolean) {
  const tip = includeTips ? Math.floor((amount + 10) / 20) : 0;
  return { tip, total: amount + tip };
}
