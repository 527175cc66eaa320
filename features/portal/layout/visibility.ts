import { isStaff } from "core/session/user";
import { type GodMode, isServiceAllowedForRole, normalizeRole } from "./access";
import type { PortalLayout } from "./portalLayout";
import { changePages, renumber } from "./tiles";

/** What the server says of a service that it hides for now, and why. */
export interface ServiceVisibility {
  visible: boolean;
  maintenanceMessage: string;
}

/** By the service's id. What isn't named is shown. */
export type ServiceVisibilityMap = Readonly<Record<string, ServiceVisibility | undefined>>;

/** Who looks after the place sees what is hidden from the others. */
export const isPortalVisibilityBypassedForRole = (role?: string): boolean =>
  isStaff({ role: normalizeRole(role) });

export const isPortalServiceVisibleForUser = (serviceId: string, map: ServiceVisibilityMap, role?: string) =>
  isPortalVisibilityBypassedForRole(role) || map[serviceId]?.visible !== false;

export const getPortalServiceMaintenanceMessage = (serviceId: string, map: ServiceVisibilityMap): string =>
  map[serviceId]?.maintenanceMessage ?? "";

/** Takes out what the server hides. A folder that somebody has just made, or emptied, stays. */
export const filterLayoutByPortalVisibility = (
  layout: PortalLayout,
  map: ServiceVisibilityMap,
  role?: string,
): PortalLayout =>
  filterServices(layout, (serviceId) => isPortalServiceVisibleForUser(serviceId, map, role), "keepEmpty");

/** Takes out what the person's role may not use, and empty folders with it. */
export function filterLayoutByRole(layout: PortalLayout, role?: string, user?: GodMode): PortalLayout {
  if (!normalizeRole(role) && !user?.godModeEnabled) return layout;
  return filterServices(layout, (serviceId) => isServiceAllowedForRole(serviceId, role, user));
}

function filterServices(
  layout: PortalLayout,
  isOpen: (serviceId: string) => boolean,
  emptyFolders?: "keepEmpty",
): PortalLayout {
  const filtered = changePages(layout, (tiles) =>
    tiles.flatMap((tile) => {
      if (tile.type === "service") return isOpen(tile.serviceId) ? tile : [];
      const items = tile.items.filter(({ serviceId }) => isOpen(serviceId));
      if (items.length === 0) return emptyFolders && tile.items.length === 0 ? tile : [];
      return items.length === tile.items.length ? tile : { ...tile, items };
    }),
  );
  const quickAccess = renumber(layout.quickAccess.filter(({ serviceId }) => isOpen(serviceId)));
  return { ...filtered, quickAccess };
}
