import { createItem } from "../defaultLayout";
import type { PortalLayout } from "../portalLayout";
import { changePage, insertAt, isTile } from "../tiles";

/** Whether a service is on a page, in a folder or in the dock. */
function hasService({ pages, quickAccess }: PortalLayout, serviceId: string): boolean {
  const items = pages.flatMap((page) => page.items);
  const tiles = items.flatMap((item) => (isTile(item) ? item : item.items));
  return [...tiles, ...quickAccess].some((tile) => tile.serviceId === serviceId);
}

/** Adds missing services at the end of the first page. */
export function putBackMissingServices(layout: PortalLayout, serviceIds: string[]): PortalLayout {
  const missing = serviceIds.filter((serviceId) => !hasService(layout, serviceId));
  if (missing.length === 0) return layout;
  const tiles = missing.map((serviceId) => createItem(serviceId, Date.now()));
  return changePage(layout, 0, (items) => [...items, ...tiles]);
}

/** Adds missing services. The catalogue of services goes next to the assistant, or near the start of the page. */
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
