import { isStaff } from "core/session/user";
import { type GodMode, isServiceAllowedForRole, normalizeRole } from "./access";
import type { PortalLayout } from "./portalLayout";
import { changePages, renumber } from "./tiles";

/** Whether the server shows a service at the moment, and the explanation if not. */
export interface ServiceVisibility {
  visible: boolean;
  maintenanceMessage: string;
}

/** By service id. Services that aren't listed are visible. */
export type ServiceVisibilityMap = Readonly<Record<string, ServiceVisibility | undefined>>;

/** Staff also see hidden services. */
export const isPortalVisibilityBypassedForRole = (role?: string): boolean =>
  isStaff({ role: normalizeRole(role) });

export const isPortalServiceVisibleForUser = (serviceId: string, map: ServiceVisibilityMap, role?: string) =>
  isPortalVisibilityBypassedForRole(role) || map[serviceId]?.visible !== false;

export const getPortalServiceMaintenanceMessage = (serviceId: string, map: ServiceVisibilityMap): string =>
  map[serviceId]?.maintenanceMessage ?? "";

/** Removes the services that the server hides. Folders that were empty before stay. */
export const filterLayoutByPortalVisibility = (
  layout: PortalLayout,
  map: ServiceVisibilityMap,
  role?: string,
): PortalLayout =>
  filterServices(layout, (serviceId) => isPortalServiceVisibleForUser(serviceId, map, role), "keepEmpty");

/** Removes the services that the user's role may not use, and empty folders. */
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
