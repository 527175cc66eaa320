import { listServicesForRole, type PortalUser } from "../access";
import { createItem, FOLDER_COLORS } from "../defaultLayout";
import type { PortalItem, PortalLayout, PortalServiceItem } from "../portalLayout";
import { changePage, changePages, insertAt, isFolder, isTile, keepFirstOfEach, renumber } from "../tiles";

/** Services that stay in place for a user without a complete profile, including those in the dock. */
export const SEEKER_OPEN_SERVICE_IDS: readonly string[] = [
  "path_tracker",
  "contacts",
  "chat",
  "calls",
  "cafe",
  "shops",
  "services",
  "services_catalog",
  "support",
  "map",
  "news",
  "library",
  "education",
  "multimedia",
  "video_circles",
  "zevo_battle_of_sages",
];

/** Services that also stay on the pages, but not in the dock. */
export const SEEKER_PAGE_SERVICE_IDS: readonly string[] = [
  ...SEEKER_OPEN_SERVICE_IDS,
  "settings",
  "history",
  "seva",
];

export const lockedFolder = { id: "folder-seeker-locked", name: "Откроется после профиля" };
/** Id and name of the folder once the profile is complete. */
export const openedFolder = { id: "folder-community", name: "Сообщество" };

/** Keeps a name that the user has given to the folder. */
function nameOpened(layout: PortalLayout): PortalLayout {
  const isUnnamed = (item: PortalItem) =>
    isFolder(item) && item.id === lockedFolder.id && item.name === lockedFolder.name;
  return changePages(layout, (items) =>
    items.some(isUnnamed)
      ? items.map((item) => (isUnnamed(item) ? { ...item, ...openedFolder } : item))
      : items,
  );
}

/** Earlier versions used other ids and longer names. */
function isLockedFolder(item: PortalItem): boolean {
  if (isTile(item)) return false;
  const name = (item.name ?? "").toLowerCase().replaceAll("ё", "е");
  return item.id === lockedFolder.id || (name.includes("откро") && name.includes("проф"));
}

/**
 * Gathers the services that seekers discover after completing their profile in one folder. It only moves tiles: they
 * can still be opened. The folder is kept and renamed once the profile is complete.
 */
export function groupLockedServicesForSeeker(
  layout: PortalLayout,
  { role, isProfileComplete, godModeEnabled }: PortalUser,
): PortalLayout {
  if ((role || "user") !== "user" || isProfileComplete || godModeEnabled) return nameOpened(layout);

  const home = layout.pages[0]?.items ?? [];
  const earlier = home
    .filter(isFolder)
    .filter(isLockedFolder)
    .flatMap(({ items }) => items);
  const tiles = new Map(earlier.map((tile) => [tile.serviceId, tile]));
  const shown = new Set<string>();
  /** Whether a tile stays on its page. The first tile of each other service is collected for the folder. */
  const stays = (tile: PortalServiceItem): boolean => {
    const { serviceId } = tile;
    const isOpen = SEEKER_PAGE_SERVICE_IDS.includes(serviceId);
    if (isOpen) shown.add(serviceId);
    else if (!tiles.has(serviceId)) tiles.set(serviceId, tile);
    return isOpen;
  };
  const sorted = changePages(layout, (items) =>
    items.flatMap((item): PortalItem[] => {
      if (isTile(item)) return stays(item) ? [item] : [];
      if (isLockedFolder(item)) return [item];
      const open = renumber(item.items.filter(stays));
      return open.length > 0 ? [{ ...item, items: open }] : [];
    }),
  );

  const locked = listServicesForRole(role)
    .filter((serviceId) => !SEEKER_PAGE_SERVICE_IDS.includes(serviceId))
    .map((serviceId) => tiles.get(serviceId) ?? createItem(serviceId, "locked"));
  const returning = keepFirstOfEach(earlier).filter(
    ({ serviceId }) => SEEKER_OPEN_SERVICE_IDS.includes(serviceId) && !shown.has(serviceId),
  );
  const grouped = changePage(sorted, 0, (items) => {
    const place = items.findIndex(isLockedFolder);
    const others = items.filter((item) => !isLockedFolder(item));
    const color = items.filter(isFolder).find(isLockedFolder)?.color ?? FOLDER_COLORS[6];
    const folder = { ...lockedFolder, type: "folder", color, items: renumber(locked), position: 0 } as const;
    return [...insertAt(others, place < 0 ? others.length : place, folder), ...returning];
  });
  const isOpen = ({ serviceId }: PortalServiceItem) => SEEKER_OPEN_SERVICE_IDS.includes(serviceId);
  return { ...grouped, quickAccess: renumber(layout.quickAccess.filter(isOpen)) };
}
