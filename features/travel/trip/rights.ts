import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import type { Yatra } from "../yatraRecords";

/** Organisers can manage their own trips, staff all of them. */
export function useMayManage({ organizerId }: Yatra): boolean {
  const { user } = useUser();
  return user?.ID === organizerId || isStaff(user);
}

/** The organiser's wallet didn't cover the last fee, which pauses the trip. */
export const isBlocked = ({ billingPaused, billingPauseReason }: Yatra): boolean =>
  billingPaused && billingPauseReason === "insufficient_qmx";
