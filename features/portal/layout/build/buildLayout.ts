/*
 * Turns a stored layout into the one to show, by passing it through a fixed list of steps. Missing
 * services are added first, then the blueprint, the role and the server's visibility are applied,
 * then the folders are arranged, and finally lost services are put back. Each step takes the
 * layout that the step before it returned, so the order of the list is part of the result.
 */
import type { PortalBlueprint, User } from "core/session/user";
import { listServicesForRole } from "../access";
import type { PortalLayout } from "../portalLayout";
import { filterLayoutByPortalVisibility, filterLayoutByRole, type ServiceVisibilityMap } from "../visibility";
import { applyRoleBlueprint } from "./blueprints";
import {
  migrateCalendarServiceIntoCalendarFolder,
  migrateLegacyFlatLayoutToDefaultFolders,
  migrateZevoServiceIntoGamesFolder,
  sanitizeAllFolders,
} from "./migrations";
import {
  ensureDefaultServices,
  ensureServicesCatalogShortcut,
  putBackMissingServices,
} from "./missingServices";
import { groupLockedServicesForSeeker } from "./seekerFolder";

export type PortalUser = Pick<User, "role" | "godModeEnabled" | "isProfileComplete">;

/** What somebody's portal shows today: their own layout, brought into shape for their role and what the server hides. */
export function buildLayout(
  stored: PortalLayout,
  user: PortalUser,
  blueprint: PortalBlueprint | undefined,
  visibility: ServiceVisibilityMap,
): PortalLayout {
  const role = user.role?.trim();
  // Runs twice: `putBackMissingServices` near the end goes by role only, so it also adds tiles
  // that the first run has removed. Without the second run, services that the server hides would
  // show again.
  const hideServices = (layout: PortalLayout) => filterLayoutByPortalVisibility(layout, visibility, role);
  // The first step leaves out `services_catalog`, so that the second can choose its place: index 3
  // if the `services` tile is at index 2 of the first page, or index 4 if that page has no such
  // tile. Otherwise it would go to the end of the page.
  const steps: ((layout: PortalLayout) => PortalLayout)[] = [
    (layout) => ensureDefaultServices(layout, role, user),
    ensureServicesCatalogShortcut,
    (layout) => applyRoleBlueprint(layout, blueprint),
    (layout) => filterLayoutByRole(layout, role, user),
    hideServices,
    migrateLegacyFlatLayoutToDefaultFolders,
    migrateCalendarServiceIntoCalendarFolder,
    migrateZevoServiceIntoGamesFolder,
    sanitizeAllFolders,
    (layout) =>
      user.godModeEnabled ? layout : groupLockedServicesForSeeker(layout, user.role, user.isProfileComplete),
    // The steps above drop some tiles, such as those that stood in the dock only.
    (layout) => putBackMissingServices(layout, listServicesForRole(role, user)),
    hideServices,
  ];
  return steps.reduce((layout, step) => step(layout), stored);
}
