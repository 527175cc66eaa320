import type { User } from "core/session/user";
import { DEFAULT_SERVICES } from "./services";

/** What a portal depends on. */
export type PortalUser = Pick<User, "role" | "godModeEnabled" | "isProfileComplete">;

type Role = string | null | undefined;
/** Anything that tells whether god mode is on. */
export type GodMode = { godModeEnabled?: boolean } | null | undefined;

/** Who may use the Ekadashi calendar. */
export function canAccessZovadCalendarRole(role: Role, user?: GodMode): boolean {
  return ["devotee", "admin", "superadmin"].includes(normalizeRole(role)) || user?.godModeEnabled === true;
}

/** Every service is for everybody, except the Ekadashi calendar. */
export function isServiceAllowedForRole(serviceId: string, role: Role, user?: GodMode): boolean {
  return serviceId !== "ekadashi_calendar" || canAccessZovadCalendarRole(role, user);
}

/** The services that a person may use, in the order of the catalogue. */
export const listServicesForRole = (role: Role, user?: GodMode): string[] =>
  DEFAULT_SERVICES.map(({ id }) => id).filter((id) => isServiceAllowedForRole(id, role, user));

export const normalizeRole = (role: Role): string => (role ?? "").trim().toLowerCase();
