import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import type { Yatra } from "../yatraRecords";

/** Organisers look after their own trips, the community's team after all. */
export function useMayManage({ organizerId }: Yatra): boolean {
  const { user } = useUser();
  return user?.ID === organizerId || isStaff(user);
}

/** The organiser's wallet didn't cover the last charge, so the trip stands still until it does. */
export const isBlocked = ({ billingPaused, billingPauseReason }: Yatra): boolean =>
  billingPaused && billingPauseReason === "insufficient_qmx";
