import type { PortalFolder, PortalItem, PortalLayout, PortalServiceItem } from "./portalLayout";

export const isTile = (item: PortalItem): item is PortalServiceItem => item.type === "service";

export const isFolder = (item: PortalItem): item is PortalFolder => item.type === "folder";

/** Of several tiles that open the same service, only the first. */
export const keepFirstOfEach = (tiles: readonly PortalServiceItem[]): PortalServiceItem[] =>
  tiles.filter((tile, index) => tiles.findIndex(({ serviceId }) => serviceId === tile.serviceId) === index);

/** Numbers the elements of a list 0, 1, 2, ... What stands right already stays the same record. */
export function renumber<Item extends { position: number }>(items: readonly Item[]): Item[] {
  return items.map((item, position) => (item.position === position ? item : { ...item, position }));
}

/** Past the end of the list counts as the end. */
export const insertAt = <Item>(list: readonly Item[], index: number, item: Item): Item[] => [
  ...list.slice(0, index),
  item,
  ...list.slice(index),
];

/** Takes one element out and puts it in so that it ends at the other index. */
export function moveElement<Item>(list: readonly Item[], from: number, to: number): Item[] {
  const rest = [...list];
  const [moved] = rest.splice(from, 1) as [Item];
  return insertAt(rest, to, moved);
}

type ChangeItems = (items: PortalItem[]) => PortalItem[];

/** Changes what lies on one page. Without such a page nothing changes. */
export const changePage = (layout: PortalLayout, pageIndex: number, change: ChangeItems): PortalLayout =>
  changePages(layout, (items, index) => (index === pageIndex ? change(items) : items));

/** Changes what lies on the pages, and numbers it anew. */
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
