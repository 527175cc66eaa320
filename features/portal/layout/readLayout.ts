/*
 * Turns data of unknown shape into a layout in steps that build on each other: null lists are
 * filled, the shape is checked, widgets move from the pages to the canvas, and a missing dock is
 * added. A single malformed tile or widget record rejects the whole layout.
 */
import { DEFAULT_QUICK_ACCESS_SERVICE_IDS, mapQuickAccessIdsToItems } from "./defaultLayout";
import type { PortalLayout, PortalPage } from "./portalLayout";
import { changePages, isFolder } from "./tiles";
import { normalizeWidgetCanvas } from "./widgetCanvas";

/**
 * Parses a stored layout and migrates it to the current format. Returns undefined if it is invalid. Unknown fields are
 * kept.
 */
export function readLayout(stored: unknown): PortalLayout | undefined {
  // Must come before the check, which would reject a page whose `items` is null.
  const value = fillLists(stored);
  if (!isLayout(value)) return undefined;
  const { quickAccess } = value;
  // Reads the widgets from the original pages; the next line empties those lists.
  const widgetCanvas = normalizeWidgetCanvas(value.widgetCanvas, value.pages);
  const pages = value.pages.map((page) => ({ ...page, widgets: [] }));
  const layout = { ...value, pages, widgetCanvas };
  // An empty dock is truthy and stays empty. Only a layout without the field gets the default
  // dock, so a user who cleared it doesn't get it back.
  return quickAccess ? { ...layout, quickAccess } : addDock(layout);
}

const listNames = ["pages", "items", "widgets", "quickAccess"];

/** Some servers send empty lists as null. */
function fillLists(value: unknown): unknown {
  // Goes through all levels, so lists inside folders are filled too.
  if (Array.isArray(value)) return value.map(fillLists);
  if (typeof value !== "object" || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, content]) => [
      name,
      content === null && listNames.includes(name) ? [] : fillLists(content),
    ]),
  );
}

/** Format of earlier versions. */
type StoredLayout = Omit<PortalLayout, "quickAccess" | "widgetCanvas"> &
  Partial<Pick<PortalLayout, "quickAccess" | "widgetCanvas">>;

/**
 * Checks only lists and tiles; other fields, such as `gridColumns`, pass unchecked despite the
 * type. At least one page is required.
 */
function isLayout(value: unknown): value is StoredLayout {
  const { pages, quickAccess, widgetCanvas } = (value ?? {}) as { [Field in keyof PortalLayout]?: unknown };
  const isPage = (page?: Partial<PortalPage>) => isTileList(page?.items) && isRecordList(page?.widgets ?? []);
  const { widgets = [] } = (widgetCanvas ?? {}) as { widgets?: unknown };
  const hasPages = Array.isArray(pages) && pages.length > 0 && pages.every(isPage);
  return hasPages && isTileList(quickAccess ?? []) && isRecordList(widgets ?? []);
}

const isRecordList = (items: unknown): items is Record<string, unknown>[] =>
  Array.isArray(items) && items.every((item) => typeof item === "object" && item !== null);

/**
 * Anything that isn't a service must have a list of tiles inside, so a folder without `items`
 * fails. The check calls itself for that list.
 */
const isTileList = (items: unknown): boolean =>
  isRecordList(items) &&
  items.every(({ type, serviceId, items: inside }) =>
    type === "service" ? typeof serviceId === "string" : isTileList(inside),
  );

/** Migrates layouts from before the dock: its three services were on the pages. */
function addDock(layout: Omit<PortalLayout, "quickAccess">): PortalLayout {
  // Widened to strings, because `includes` on the narrower id type wouldn't accept any
  // `serviceId`.
  const docked: readonly string[] = DEFAULT_QUICK_ACCESS_SERVICE_IDS;
  return changePages({ ...layout, quickAccess: mapQuickAccessIdsToItems(docked) }, (items) =>
    items.filter((item) => isFolder(item) || !docked.includes(item.serviceId)),
  );
}
