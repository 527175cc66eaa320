import { joinChanges } from "core/query/joinChanges";
import type { PortalItem, PortalLayout, PortalPage } from "./portalLayout";
import { isFolder, renumber } from "./tiles";

/**
 * What was done to a layout on this device, done to the copy of another one: tile by tile. Dock and widgets are as this
 * device has them, if it has changed them.
 */
export function joinLayouts(before: PortalLayout, own: PortalLayout, now: PortalLayout): PortalLayout {
  const { pages, dock, canvas, look } = joinChanges(takeApart(before), takeApart(own), takeApart(now)).values;
  return {
    ...now,
    ...look,
    ...dock,
    pages: pages.map((page, order) => ({ ...page, order, items: placeItems(page.items) })),
    widgetCanvas: { ...now.widgetCanvas, ...canvas },
  };
}

const takeApart = ({ pages, quickAccess, widgetCanvas, gridColumns, iconSize }: PortalLayout) => ({
  pages: pages.map((page): PortalPage => ({ ...page, order: 0, items: page.items.map(forgetPlace) })),
  dock: { quickAccess },
  canvas: { widgets: widgetCanvas.widgets },
  look: { gridColumns, iconSize },
});

/** A tile hasn't changed because another one before it is gone. */
const forgetPlace = (item: PortalItem): PortalItem =>
  isFolder(item)
    ? { ...item, position: 0, items: item.items.map((tile) => ({ ...tile, position: 0 })) }
    : { ...item, position: 0 };

const placeItems = (items: PortalItem[]): PortalItem[] =>
  renumber(items).map((item) => (isFolder(item) ? { ...item, items: renumber(item.items) } : item));
