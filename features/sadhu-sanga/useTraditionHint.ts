import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";

/** Whether to suggest adding a tradition to the profile, which would show more content. */
export const useTraditionHint = (): boolean => lacksTradition(useUser().user);

function lacksTradition(user: User | null | undefined): boolean {
  const role = user?.role?.trim().toLowerCase() || "user";
  return !user?.godModeEnabled && !withoutTradition.includes(role) && !user?.madh?.trim();
}

/** These roles have no such field in their profile, or see all content anyway. */
const withoutTradition = ["user", "admin", "superadmin"];
