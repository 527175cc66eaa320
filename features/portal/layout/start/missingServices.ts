import { createItem } from "../defaultLayout";
import type { PortalLayout } from "../portalLayout";
import { changePage, insertAt, isTile } from "../tiles";

/** Whether it stands on a page, in a folder or in the dock. */
function hasService({ pages, quickAccess }: PortalLayout, serviceId: string): boolean {
  const items = pages.flatMap((page) => page.items);
  const tiles = items.flatMap((item) => (isTile(item) ? item : item.items));
  return [...tiles, ...quickAccess].some((tile) => tile.serviceId === serviceId);
}

/** Puts services that stand nowhere at the end of the first page. */
export function putBackMissingServices(layout: PortalLayout, serviceIds: string[]): PortalLayout {
  const missing = serviceIds.filter((serviceId) => !hasService(layout, serviceId));
  if (missing.length === 0) return layout;
  const tiles = missing.map((serviceId) => createItem(serviceId, Date.now()));
  return changePage(layout, 0, (items) => [...items, ...tiles]);
}

/** The same, but the catalogue of services stands behind the assistant, or among the first of the page. */
export function ensureDefaultServices(layout: PortalLayout, serviceIds: string[]): PortalLayout {
  const catalogue = "services_catalog";
  const filled = putBackMissingServices(
    layout,
    serviceIds.filter((serviceId) => serviceId !== catalogue),
  );
  if (hasService(layout, catalogue)) return filled;
  return changePage(filled, 0, (items) => {
    const assistant = items.findIndex((item) => isTile(item) && item.serviceId === "services");
    return insertAt(items, assistant < 0 ? 4 : assistant + 1, createItem(catalogue, Date.now()));
  });
}
