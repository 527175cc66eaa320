import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";

/** Whether to suggest adding an organisation to the profile, which would show more content. */
export const useOrganizationHint = (): boolean => lacksOrganization(useUser().user);

function lacksOrganization(user: User | null | undefined): boolean {
  const role = user?.role?.trim().toLowerCase() || "user";
  return !user?.godModeEnabled && !withoutOrganization.includes(role) && !user?.madh?.trim();
}

/** These roles have no such field in their profile, or see all content anyway. */
const withoutOrganization = ["user", "admin", "superadmin"];
