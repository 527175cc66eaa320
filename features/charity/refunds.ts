/*
 * Decides from a donation's status and deadline whether it can be refunded, and words the time
 * left; callers pass in the current time.
 */
import type { Translate } from "core/language/useTranslation";
import type { Donation } from "./charityRecords";

/** Whether a refund is still possible. */
export function canRefund({ status, canRefundUntil }: Donation, now: number): boolean {
  // An empty or unreadable deadline parses to NaN, which makes the comparison false.
  return status === "pending" && now < Date.parse(canRefundUntil);
}

export function getTimeLeft(deadline: string, now: number, t: Translate): string {
  if (!deadline) return "";
  // Rounding down makes even one minute too late -1, which keeps it apart from the last hour, 0.
  const hours = Math.floor((Date.parse(deadline) - now) / 3_600_000);
  if (hours < 0) return t("charity.myDonations.refund.expired");
  return hours === 0
    ? t("charity.myDonations.refund.lessThanHour")
    : t("charity.myDonations.refund.hoursLeft", { hours });
}
