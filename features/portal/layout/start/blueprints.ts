import type { PortalBlueprint } from "core/session/user";
import { normalizeRole } from "../access";
import { DEFAULT_QUICK_ACCESS_SERVICE_IDS, mapQuickAccessIdsToItems } from "../defaultLayout";
import type { PortalItem, PortalLayout } from "../portalLayout";
import { findService } from "../services";
import { changePages } from "../tiles";
import blueprints from "./blueprints.json";

/** What the portal knows of the roles by itself. */
export const FALLBACK_PORTAL_BLUEPRINTS: Readonly<Record<string, PortalBlueprint | undefined>> = blueprints;

/** Roles without a blueprint of their own, those of the administrators too, see what a seeker sees. */
export const getFallbackBlueprint = (role?: string): PortalBlueprint =>
  FALLBACK_PORTAL_BLUEPRINTS[normalizeRole(role)] ?? blueprints.user;

/** Gives the dock the role's three services, and puts the role's most important tiles first. */
export function applyRoleBlueprint(layout: PortalLayout, blueprint: PortalBlueprint): PortalLayout {
  const quickAccess = mapQuickAccessIdsToItems(normalizeQuickAccessIds(blueprint.quickAccess ?? []));
  const ranks = new Map((blueprint.heroServices ?? []).map((serviceId, rank) => [serviceId, rank]));
  const docked = dropDockTwins({ ...layout, quickAccess });
  return changePages(docked, (items) => sortBetweenFolders(items, ranks));
}

/** A tile that was once dragged out of the dock still has its id from there: two would answer to one name. */
export function dropDockTwins(layout: PortalLayout): PortalLayout {
  const ids = new Set(layout.quickAccess.map(({ id }) => id));
  return changePages(layout, (items) => items.filter(({ type, id }) => type === "folder" || !ids.has(id)));
}

/** Folders stay in their places; the tiles between two of them come by rank, then in the order they had. */
function sortBetweenFolders(items: PortalItem[], ranks: Map<string, number>): PortalItem[] {
  let stretch = 0;
  const places = items.map((item) => {
    if (item.type === "service") return { item, stretch, rank: ranks.get(item.serviceId) ?? 999 };
    stretch += 2;
    return { item, stretch: stretch - 1, rank: 0 };
  });
  places.sort((a, b) => a.stretch - b.stretch || a.rank - b.rank || a.item.position - b.item.position);
  return places.map(({ item }) => item);
}

/** Three services, the assistant always among them. */
export function normalizeQuickAccessIds(serviceIds: readonly string[]): string[] {
  const ids = [...new Set(serviceIds)].filter(findService).slice(0, 3);
  if (!ids.includes("services")) {
    const history = ids.indexOf("history");
    if (history >= 0) ids[history] = "services";
    else ids.splice(1, ids.length < 3 ? 0 : 1, "services");
  }
  return [...new Set([...ids, ...DEFAULT_QUICK_ACCESS_SERVICE_IDS])].slice(0, 3);
}
