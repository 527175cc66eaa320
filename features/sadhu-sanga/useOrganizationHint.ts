import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";

/** Whether somebody would see more here if their profile named an organisation. */
export const useOrganizationHint = (): boolean => lacksOrganization(useUser().user);

function lacksOrganization(user: User | null | undefined): boolean {
  const role = user?.role?.trim().toLowerCase() || "user";
  return !user?.godModeEnabled && !withoutOrganization.includes(role) && !user?.madh?.trim();
}

/** Their profile has no such field, or they see everything anyway. */
const withoutOrganization = ["user", "admin", "superadmin"];
