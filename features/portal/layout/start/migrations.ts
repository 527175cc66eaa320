import {
  createDefaultFolder,
  createItem,
  DEFAULT_PORTAL_FOLDER_DEFINITIONS,
  type DefaultFolderId,
} from "../defaultLayout";
import type { PortalFolder, PortalItem, PortalLayout, PortalServiceItem } from "../portalLayout";
import { findService } from "../services";
import { changePage, changePages, insertAt, isTile, keepFirstOfEach, renumber } from "../tiles";

/** Migrates layouts from before there were folders, when all services were on one page. */
export function migrateLegacyFlatLayoutToDefaultFolders(layout: PortalLayout): PortalLayout {
  const [page, second] = layout.pages;
  const tiles = page?.items.filter(isTile) ?? [];
  if (second || tiles.length !== page?.items.length) return layout;

  const byService = new Map(tiles.map((tile) => [tile.serviceId, tile]));
  const folders = DEFAULT_PORTAL_FOLDER_DEFINITIONS.map(({ id, serviceIds }) =>
    createDefaultFolder(
      id,
      serviceIds.flatMap((serviceId) => byService.get(serviceId) ?? []),
    ),
  ).filter(({ items }) => items.length > 0);
  if (folders.length === 0) return layout;

  const moved = new Set(folders.flatMap(({ items }) => items.map(({ serviceId }) => serviceId)));
  const loose = tiles.filter(({ serviceId }) => !moved.has(serviceId));
  return changePage(layout, 0, () => [...folders, ...loose]);
}

/** Moves the Ekadashi calendar into its own folder. It used to be on the page or in the practice folder. */
export function migrateCalendarServiceIntoCalendarFolder(layout: PortalLayout): PortalLayout {
  return changePages(layout, (items) => {
    const { taken, left } = takeOut(items, "ekadashi_calendar", ({ id }) => id === "folder-practice");
    const calendar = taken.at(-1);
    if (!calendar) return items;
    return fillFolder(left, "folder-calendar", 1, (present) =>
      present.some(({ serviceId }) => serviceId === calendar.serviceId) ? present : [calendar],
    );
  });
}

const game = "zevo_battle_of_sages";

/** Ensures that every page has a folder of games with the quiz as its first service. */
export function migrateZevoServiceIntoGamesFolder(layout: PortalLayout): PortalLayout {
  return changePages(layout, (items) => {
    const { taken, left } = takeOut(items, game, () => true);
    return fillFolder(left, "folder-games", 5, (present) =>
      keepFirstOfEach([taken[0] ?? createItem(game), ...present]),
    );
  });
}

/** Removes all tiles of a service from a page, and from those folders for which `isSearched` returns true. */
function takeOut(items: PortalItem[], serviceId: string, isSearched: (folder: PortalFolder) => boolean) {
  const taken: PortalServiceItem[] = [];
  const stays = (tile: PortalServiceItem) => {
    if (tile.serviceId === serviceId) taken.push(tile);
    return tile.serviceId !== serviceId;
  };
  const left = items.flatMap((item): PortalItem[] => {
    if (isTile(item)) return stays(item) ? [item] : [];
    return [isSearched(item) ? { ...item, items: item.items.filter(stays) } : item];
  });
  return { taken, left };
}

/**
 * Changes the contents of a default folder, which is created at the given index if it is missing. Removes empty
 * folders.
 */
function fillFolder(
  items: PortalItem[],
  folderId: DefaultFolderId,
  place: number,
  fill: (present: PortalServiceItem[]) => PortalServiceItem[],
): PortalItem[] {
  const isThere = items.some(({ id }) => id === folderId);
  return (isThere ? items : insertAt(items, place, createDefaultFolder(folderId, [])))
    .map((item) => {
      if (isTile(item)) return item;
      return { ...item, items: renumber(item.id === folderId ? fill(item.items) : item.items) };
    })
    .filter((item) => isTile(item) || item.items.length > 0);
}

/** Removes duplicates from folders, pages and the dock, and unknown services from folders. */
export function sanitizeAllFolders(layout: PortalLayout): PortalLayout {
  const cleaned = changePages(layout, (items) => {
    const loose = keepFirstOfEach(items.filter(isTile));
    return items.flatMap((item): PortalItem[] => {
      if (isTile(item)) return loose.includes(item) ? [item] : [];
      const known = item.items.filter(({ serviceId }) => findService(serviceId));
      return [{ ...item, items: renumber(keepFirstOfEach(known)) }];
    });
  });
  return { ...cleaned, quickAccess: renumber(keepFirstOfEach(layout.quickAccess)) };
}
