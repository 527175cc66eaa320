/*
 * Pure functions behind the call screens: they sort calls, pick the waiting ones, and find the
 * texts for reason and age.
 */
import type { TextKey, Translate } from "core/language/useTranslation";
import type { LucideIcon } from "lucide-react-native";
import CreditCard from "lucide-react-native/icons/credit-card";
import FileText from "lucide-react-native/icons/file-text";
import Hand from "lucide-react-native/icons/hand";
import MessageCircle from "lucide-react-native/icons/message-circle";
import type { WaiterCall } from "../../cafeRecords";
import { countMinutes } from "../board/orderSteps";

/** Waiting calls first, then the latest ones that are done. */
export function sortCalls(calls: WaiterCall[]): WaiterCall[] {
  // Filtering keeps the given order within a status. The latest five are therefore the first five
  // completed ones, which relies on calls arriving newest first.
  const find = (status: WaiterCall["status"]) => calls.filter((call) => call.status === status);
  return [...find("pending"), ...find("acknowledged"), ...find("completed").slice(0, 5)];
}

/** Ids of the calls that no waiter has accepted. */
export const findWaiting = (calls: WaiterCall[] = []): number[] =>
  calls.filter(({ status }) => status === "pending").map(({ id }) => id);

const reasons: Partial<Record<string, { icon: LucideIcon; text: TextKey }>> = {
  reorder: { icon: FileText, text: "cafe.tracking.reasonOrder" },
  bill: { icon: CreditCard, text: "cafe.tracking.reasonPayment" },
  help: { icon: Hand, text: "cafe.tracking.reasonService" },
  cleanup: { icon: MessageCircle, text: "cafe.trackingByReason.cleanup" },
};
const other = { icon: MessageCircle, text: "cafe.trackingByReason.problem" } as const;

/**
 * A reason without an entry is shown as a general problem.
 */
export const findReason = ({ reason }: WaiterCall) => reasons[reason] ?? other;

/**
 * Uses the board's rounding, so a time in the future or an unreadable one counts as 0 and reads as
 * now.
 */
export function formatAge({ createdAt }: Pick<WaiterCall, "createdAt">, now: number, t: Translate): string {
  const count = countMinutes(createdAt, now);
  if (count < 1) return t("cafe.staff.waiterCalls.time.now");
  if (count < 60) return t("cafe.staff.waiterCalls.time.minutes", { count });
  // Rounds down: 119 minutes are still 1 hour. There is no larger unit.
  return t("cafe.staff.waiterCalls.time.hours", { count: Math.floor(count / 60) });
}
