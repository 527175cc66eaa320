import type { PortalFolder, PortalItem, PortalLayout, PortalServiceItem } from "./portalLayout";

export const isTile = (item: PortalItem): item is PortalServiceItem => item.type === "service";

export const isFolder = (item: PortalItem): item is PortalFolder => item.type === "folder";

/** Removes tiles whose service is already in the list. */
export const keepFirstOfEach = (tiles: readonly PortalServiceItem[]): PortalServiceItem[] =>
  tiles.filter((tile, index) => tiles.findIndex(({ serviceId }) => serviceId === tile.serviceId) === index);

/** Sets `position` to the index. Elements that have the right position keep their identity. */
export function renumber<Item extends { position: number }>(items: readonly Item[]): Item[] {
  return items.map((item, position) => (item.position === position ? item : { ...item, position }));
}

/** An index past the end appends the item. */
export const insertAt = <Item>(list: readonly Item[], index: number, item: Item): Item[] => [
  ...list.slice(0, index),
  item,
  ...list.slice(index),
];

/** Moves an element so that it ends up at index `to`. */
export function moveElement<Item>(list: readonly Item[], from: number, to: number): Item[] {
  const rest = [...list];
  const [moved] = rest.splice(from, 1) as [Item];
  return insertAt(rest, to, moved);
}

type ChangeItems = (items: PortalItem[]) => PortalItem[];

/** Changes the items of one page, if it exists. */
export const changePage = (layout: PortalLayout, pageIndex: number, change: ChangeItems): PortalLayout =>
  changePages(layout, (items, index) => (index === pageIndex ? change(items) : items));

/** Changes the items of the pages, and updates their positions. */
export function changePages(
  layout: PortalLayout,
  change: (items: PortalItem[], pageIndex: number) => PortalItem[],
): PortalLayout {
  const pages = layout.pages.map((page, index) => {
    const items = change(page.items, index);
    return items === page.items ? page : { ...page, items: renumber(items) };
  });
  return pages.some((page, index) => page !== layout.pages[index]) ? { ...layout, pages } : layout;
}
