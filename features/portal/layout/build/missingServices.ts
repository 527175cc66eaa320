import { type GodMode, listServicesForRole } from "../access";
import { createItem } from "../defaultLayout";
import type { PortalLayout, PortalServiceItem } from "../portalLayout";
import { changePage, insertAt, isTile } from "../tiles";

// Every service that a person may use has a place in their portal, whatever they or a migration took away.

/** Every tile there is: on the pages, in their folders and in the dock. */
const listTiles = ({ pages, quickAccess }: PortalLayout): PortalServiceItem[] => [
  ...quickAccess,
  ...pages.flatMap(({ items }) => items.flatMap((item) => (item.type === "folder" ? item.items : item))),
];

export const hasServiceInLayout = (layout: PortalLayout, serviceId: string): boolean =>
  listTiles(layout).some((tile) => tile.serviceId === serviceId);

/** Puts services that stand nowhere at the end of the first page. */
export function putBackMissingServices(layout: PortalLayout, serviceIds: string[]): PortalLayout {
  const present = new Set(listTiles(layout).map(({ serviceId }) => serviceId));
  const missing = serviceIds.filter((serviceId) => !present.has(serviceId));
  if (missing.length === 0) return layout;
  const now = Date.now();
  return changePage(layout, 0, (items) => [
    ...items,
    ...missing.map((serviceId, index) => createItem(serviceId, items.length + index, now)),
  ]);
}

/** All but the catalogue of services, which has a place of its own. */
export const ensureDefaultServices = (layout: PortalLayout, role?: string, user?: GodMode): PortalLayout =>
  putBackMissingServices(
    layout,
    listServicesForRole(role, user).filter((serviceId) => serviceId !== "services_catalog"),
  );

/** The catalogue of services stands behind the assistant, or among the first of the page. */
export function ensureServicesCatalogShortcut(layout: PortalLayout): PortalLayout {
  if (hasServiceInLayout(layout, "services_catalog")) return layout;
  return changePage(layout, 0, (items) => {
    const assistant = items.findIndex((item) => isTile(item) && item.serviceId === "services");
    const place = assistant < 0 ? 4 : assistant + 1;
    return insertAt(items, place, createItem("services_catalog", 0, Date.now()));
  });
}
