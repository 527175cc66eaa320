import type { User } from "core/session/user";
import { DEFAULT_SERVICES } from "./services";

/** User data on which the layout depends. */
export type PortalUser = Pick<User, "role" | "godModeEnabled" | "isProfileComplete">;

type Role = string | null | undefined;
/** Any object with the state of god mode. */
export type GodMode = { godModeEnabled?: boolean } | null | undefined;

/** Whether a user may use the Ekadashi calendar. */
export function canAccessZovadCalendarRole(role: Role, user?: GodMode): boolean {
  return ["devotee", "admin", "superadmin"].includes(normalizeRole(role)) || user?.godModeEnabled === true;
}

/** All services are open to all roles, except the Ekadashi calendar. */
export function isServiceAllowedForRole(serviceId: string, role: Role, user?: GodMode): boolean {
  return serviceId !== "ekadashi_calendar" || canAccessZovadCalendarRole(role, user);
}

/** Ids of the services that a user may use, in the order of `DEFAULT_SERVICES`. */
export const listServicesForRole = (role: Role, user?: GodMode): string[] =>
  DEFAULT_SERVICES.map(({ id }) => id).filter((id) => isServiceAllowedForRole(id, role, user));

export const normalizeRole = (role: Role): string => (role ?? "").trim().toLowerCase();
