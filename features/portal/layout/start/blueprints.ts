import type { PortalBlueprint } from "core/session/user";
import { normalizeRole } from "../access";
import { DEFAULT_QUICK_ACCESS_SERVICE_IDS, mapQuickAccessIdsToItems } from "../defaultLayout";
import type { PortalItem, PortalLayout } from "../portalLayout";
import { findService } from "../services";
import { changePages } from "../tiles";
import blueprints from "./blueprints.json";

/** Built-in blueprints by role, used while the server's can't be loaded. */
export const FALLBACK_PORTAL_BLUEPRINTS: Readonly<Record<string, PortalBlueprint | undefined>> = blueprints;

/** Roles without a blueprint, including administrators, get that of a seeker. */
export const getFallbackBlueprint = (role?: string): PortalBlueprint =>
  FALLBACK_PORTAL_BLUEPRINTS[normalizeRole(role)] ?? blueprints.user;

/** Fills the dock with the role's three services, and moves the role's most important tiles to the front. */
export function applyRoleBlueprint(layout: PortalLayout, blueprint: PortalBlueprint): PortalLayout {
  const quickAccess = mapQuickAccessIdsToItems(normalizeQuickAccessIds(blueprint.quickAccess ?? []));
  const ranks = new Map((blueprint.heroServices ?? []).map((serviceId, rank) => [serviceId, rank]));
  const docked = dropDockTwins({ ...layout, quickAccess });
  return changePages(docked, (items) => sortBetweenFolders(items, ranks));
}

/** Removes tiles from the pages whose id is also in the dock: a tile that was dragged out of the dock keeps its id. */
export function dropDockTwins(layout: PortalLayout): PortalLayout {
  const ids = new Set(layout.quickAccess.map(({ id }) => id));
  return changePages(layout, (items) => items.filter(({ type, id }) => type === "folder" || !ids.has(id)));
}

/** Folders keep their positions. The tiles between two folders are sorted by rank, then by their previous order. */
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

/** Returns three services, which always include the assistant. */
export function normalizeQuickAccessIds(serviceIds: readonly string[]): string[] {
  const ids = [...new Set(serviceIds)].filter(findService).slice(0, 3);
  if (!ids.includes("services")) {
    const history = ids.indexOf("history");
    if (history >= 0) ids[history] = "services";
    else ids.splice(1, ids.length < 3 ? 0 : 1, "services");
  }
  return [...new Set([...ids, ...DEFAULT_QUICK_ACCESS_SERVICE_IDS])].slice(0, 3);
}
