import { useUser } from "core/session/UserProvider";

/** Whether somebody belongs to those who let new opportunities in. */
export function useIsTeam(): boolean {
  const role = useUser().user?.role;
  return role === "admin" || role === "superadmin";
}
