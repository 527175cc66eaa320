import { mergeChanges } from "core/query/mergeChanges";
import { isSame } from "core/query/sameRecords";
import type { PortalItem, PortalLayout } from "./portalLayout";
import { isFolder, isTile, renumber } from "./tiles";

/** A tile, or a folder without its contents. */
interface Placed {
  /** Its page and name: a service has one tile on each page, and every page has a folder of games. */
  id: string;
  page: string;
  /** Id of the page or folder that contains it. */
  place: string;
  item: PortalItem;
}

/**
 * Three-way merge: applies one device's edits (`before` to `own`) to another device's layout (`now`). If both have moved a
 * tile, `own` wins. Each tile ends up in exactly one place, and merging again changes nothing.
 */
export function mergeLayouts(before: PortalLayout, own: PortalLayout, now: PortalLayout): PortalLayout {
  const parts = mergeChanges(takeApart(before), takeApart(own), takeApart(now)).values;
  const { pages, placed, orders, dock, canvas, ...look } = parts;
  const places = new Set([...pages, ...placed].map(({ id }) => id));
  const fill = (place: string): PortalItem[] => {
    const order = orders.find(({ id }) => id === place)?.order ?? [];
    // The other device may have deleted the folder.
    const inside = placed.filter((one) => (places.has(one.place) ? one.place : one.page) === place);
    // New items go to the end.
    const known = order.flatMap((id) => inside.filter((one) => one.id === id));
    return renumber(
      [...known, ...inside.filter(({ id }) => !order.includes(id))].map(({ id, item }) =>
        isFolder(item) ? { ...item, items: fill(id).filter(isTile) } : item,
      ),
    );
  };
  return {
    ...now,
    ...look,
    ...dock,
    pages: pages.map((page, index) => ({ ...page, order: index, items: fill(page.id) })),
    widgetCanvas: { ...now.widgetCanvas, ...canvas },
  };
}

/** Whether two layouts look the same, regardless of their timestamps. */
export const showsSame = (one: PortalLayout, other: PortalLayout): boolean =>
  isSame(takeApart(one), takeApart(other));

function takeApart({ pages, quickAccess, widgetCanvas, gridColumns, iconSize }: PortalLayout) {
  const placed = new Map<string, Placed>();
  const orders: { id: string; order: string[] }[] = [];
  for (const { id: page, items } of pages) {
    const put = (place: string, items: PortalItem[]) => {
      const order: string[] = [];
      orders.push({ id: place, order });
      for (const item of items) {
        const id = `${page} ${nameOf(item)}`;
        if (placed.has(id)) continue;
        order.push(id);
        const alone = { ...item, position: 0, ...(isFolder(item) && { items: [] }) };
        placed.set(id, { id, page, place, item: alone });
        if (isFolder(item)) put(id, item.items);
      }
    };
    put(page, items);
  }
  return {
    pages: pages.map((page) => ({ ...page, order: 0, items: [] })),
    placed: [...placed.values()],
    orders,
    dock: { quickAccess },
    canvas: { widgets: widgetCanvas.widgets },
    gridColumns,
    iconSize,
  };
}

/** Tiles are identified by their service, because their ids differ between devices. */
const nameOf = (item: PortalItem): string => (isFolder(item) ? item.id : item.serviceId);
