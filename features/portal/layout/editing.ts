import { createItem } from "./defaultLayout";
import type { PortalFolder, PortalLayout, PortalServiceItem } from "./portalLayout";
import { changePage, moveElement, renumber } from "./tiles";

// The user's edits of the layout, mostly on the current page. An edit that isn't possible returns the same layout.

/** Adds an empty folder at the end of the page. */
export function addFolder(
  layout: PortalLayout,
  pageIndex: number,
  name: string,
  color: string,
): PortalLayout {
  const folder: PortalFolder = {
    id: `folder-${Date.now()}`,
    name,
    type: "folder",
    color,
    items: [],
    position: 0,
  };
  return changePage(layout, pageIndex, (items) => [...items, folder]);
}

export function changeFolder(
  layout: PortalLayout,
  pageIndex: number,
  folderId: string,
  changes: Partial<Pick<PortalFolder, "name" | "color" | "items">>,
): PortalLayout {
  const folder = findFolder(layout, pageIndex, folderId);
  if (!folder) return layout;
  return changePage(layout, pageIndex, (items) =>
    items.map((item) => (item === folder ? { ...folder, ...changes } : item)),
  );
}

/** Moves the folder's services to the end of the page. */
export function deleteFolder(layout: PortalLayout, pageIndex: number, folderId: string): PortalLayout {
  const folder = findFolder(layout, pageIndex, folderId);
  if (!folder) return layout;
  return changePage(layout, pageIndex, (items) => {
    // A tile that was dragged from the dock into the folder keeps its id, and the dock may contain a new tile with the
    // same id.
    const ids = new Set([...items, ...layout.quickAccess].map(({ id }) => id));
    return [...items.filter((item) => item !== folder), ...folder.items.filter(({ id }) => !ids.has(id))];
  });
}

function findFolder(layout: PortalLayout, pageIndex: number, folderId: string): PortalFolder | undefined {
  const found = layout.pages[pageIndex]?.items.find(({ id }) => id === folderId);
  return found?.type === "folder" ? found : undefined;
}

const without = <Item extends { id: string }>(items: Item[], itemId: string): Item[] =>
  items.filter(({ id }) => id !== itemId);

/** Moves a tile from the page into a folder on it. */
export function addItemToFolder(
  layout: PortalLayout,
  pageIndex: number,
  folderId: string,
  itemId: string,
): PortalLayout {
  const folder = findFolder(layout, pageIndex, folderId);
  const tile = layout.pages[pageIndex]?.items.find(({ id }) => id === itemId);
  if (!folder || tile?.type !== "service") return layout;
  const items = [...folder.items, { ...tile, position: folder.items.length }];
  const filled = changeFolder(layout, pageIndex, folderId, { items });
  const moved = changePage(filled, pageIndex, (tiles) => without(tiles, itemId));
  return { ...moved, quickAccess: without(layout.quickAccess, itemId) };
}

/** Removes a tile from a folder. It moves to the page, unless its service is on the page or in the dock already. */
export function removeItemFromFolder(
  layout: PortalLayout,
  pageIndex: number,
  folderId: string,
  itemId: string,
): PortalLayout {
  const folder = findFolder(layout, pageIndex, folderId);
  const item = folder?.items.find(({ id }) => id === itemId);
  if (!folder || !item) return layout;
  const items = renumber(without(folder.items, itemId));
  return changePage(changeFolder(layout, pageIndex, folderId, { items }), pageIndex, (tiles) => {
    const isShown = [...tiles, ...layout.quickAccess].some(
      (tile) => tile.type === "service" && tile.serviceId === item.serviceId,
    );
    return isShown ? tiles : [...tiles, createItem(item.serviceId, Date.now())];
  });
}

export const reorderItems = (layout: PortalLayout, pageIndex: number, from: number, to: number) =>
  changePage(layout, pageIndex, (items) => (items[from] ? moveElement(items, from, to) : items));

export const deleteGridItem = (layout: PortalLayout, pageIndex: number, itemId: string): PortalLayout =>
  changePage(layout, pageIndex, (items) => without(items, itemId));

/** Moves a tile into a slot of the dock, to another slot, or back to the page if `slot` is -1. */
export function moveItemToQuickAccess(
  layout: PortalLayout,
  pageIndex: number,
  itemId: string,
  slot: number,
): PortalLayout {
  const page = layout.pages[pageIndex];
  if (!page) return layout;
  const tile = page.items.find(({ id }) => id === itemId);
  if (tile) return tile.type === "service" && slot >= 0 ? enterDock(layout, pageIndex, tile, slot) : layout;
  const docked = layout.quickAccess.find(({ id }) => id === itemId);
  if (!docked) return layout;
  return slot >= 0 ? moveInDock(layout, docked, slot) : leaveDock(layout, pageIndex, docked);
}

function enterDock(
  layout: PortalLayout,
  pageIndex: number,
  tile: PortalServiceItem,
  slot: number,
): PortalLayout {
  const { quickAccess } = layout;
  const occupant = quickAccess.find(({ position }) => position === slot);
  if (quickAccess.length >= 3 && !occupant) return layout;
  const others = quickAccess.filter((item) => item !== occupant);
  return {
    ...changePage(layout, pageIndex, (items) => [
      ...without(items, tile.id),
      ...(occupant ? [occupant] : []),
    ]),
    quickAccess: sortBySlot([...others, { ...tile, position: slot }]),
  };
}

function leaveDock(layout: PortalLayout, pageIndex: number, docked: PortalServiceItem): PortalLayout {
  const left = changePage(layout, pageIndex, (items) => [...items, docked]);
  return { ...left, quickAccess: renumber(without(layout.quickAccess, docked.id)) };
}

/** Swaps places with the tile that was in the slot. */
function moveInDock(layout: PortalLayout, docked: PortalServiceItem, slot: number): PortalLayout {
  const { quickAccess } = layout;
  const quickAccessNow = quickAccess.map((item) => {
    if (item === docked) return { ...item, position: slot };
    return item.position === slot ? { ...item, position: quickAccess.indexOf(docked) } : item;
  });
  return { ...layout, quickAccess: sortBySlot(quickAccessNow) };
}

const sortBySlot = (dock: PortalServiceItem[]) => dock.sort((a, b) => a.position - b.position);

/** Adds an empty page at the end. */
export function addPage(layout: PortalLayout): PortalLayout {
  const { pages } = layout;
  return {
    ...layout,
    pages: [...pages, { id: `page-${Date.now()}`, items: [], widgets: [], order: pages.length }],
  };
}

/** The only page can't be deleted. */
export function deletePage(layout: PortalLayout, pageIndex: number): PortalLayout {
  if (layout.pages.length <= 1 || !layout.pages[pageIndex]) return layout;
  const pages = layout.pages.filter((_, index) => index !== pageIndex);
  return { ...layout, pages: pages.map((page, order) => ({ ...page, order })) };
}
