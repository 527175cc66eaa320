import type { PortalBlueprint } from "core/session/user";
import { listServicesForRole, type PortalUser } from "../access";
import type { PortalLayout } from "../portalLayout";
import { filterLayoutByPortalVisibility, filterLayoutByRole, type ServiceVisibilityMap } from "../visibility";
import { applyRoleBlueprint, dropDockTwins } from "./blueprints";
import {
  migrateCalendarServiceIntoCalendarFolder,
  migrateLegacyFlatLayoutToDefaultFolders,
  migrateZevoServiceIntoGamesFolder,
  sanitizeAllFolders,
} from "./migrations";
import { ensureDefaultServices, putBackMissingServices } from "./missingServices";
import { groupLockedServicesForSeeker } from "./seekerFolder";

/**
 * Rebuilds the user's layout at each start for their role and for the services that the server shows. This resets the
 * dock to the role's services, and restores deleted services.
 */
export function buildLayout(
  stored: PortalLayout,
  user: PortalUser,
  blueprint: PortalBlueprint,
  visibility: ServiceVisibilityMap,
): PortalLayout {
  const role = user.role?.trim();
  const serviceIds = listServicesForRole(role, user);
  const hideServices = (layout: PortalLayout) => filterLayoutByPortalVisibility(layout, visibility, role);
  const steps: ((layout: PortalLayout) => PortalLayout)[] = [
    (layout) => ensureDefaultServices(layout, serviceIds),
    (layout) => applyRoleBlueprint(layout, blueprint),
    (layout) => filterLayoutByRole(layout, role, user),
    hideServices,
    migrateLegacyFlatLayoutToDefaultFolders,
    migrateCalendarServiceIntoCalendarFolder,
    migrateZevoServiceIntoGamesFolder,
    sanitizeAllFolders,
    (layout) => groupLockedServicesForSeeker(layout, user),
    dropDockTwins,
    // The steps above can remove tiles, such as those that were only in the dock.
    (layout) => putBackMissingServices(layout, serviceIds),
    hideServices,
  ];
  return steps.reduce((layout, step) => step(layout), stored);
}
