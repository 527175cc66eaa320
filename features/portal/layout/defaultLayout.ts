/*
 * Builds the portal of a new user from constant tables: one page with a folder for each
 * definition, an empty widget canvas and a dock. The functions that make folders and tiles also
 * serve other code, such as the user's edits. They create an item with position 0, and its real
 * position is set once the list it belongs to is complete.
 */
import type { PortalFolder, PortalLayout, PortalServiceItem } from "./portalLayout";
import type { PortalServiceId } from "./services";
import { renumber } from "./tiles";

interface FolderDefinition {
  id: string;
  /** Stored name. Screens show the translation from "portal.folderLabels." until the user renames the folder. */
  name: string;
  color: string;
  serviceIds: readonly PortalServiceId[];
}

/**
 * `as const` keeps the ids as literal types, from which `DefaultFolderId` is derived, and
 * `satisfies` rejects a service id that doesn't exist. A service stands in one folder only,
 * because its tile's id is made from the service id alone.
 */
export const DEFAULT_PORTAL_FOLDER_DEFINITIONS = [
  {
    id: "folder-communication",
    name: "Общение",
    color: "#3B82F6",
    serviceIds: ["chat", "rooms", "channels", "connect", "history"],
  },
  { id: "folder-calendar", name: "Календарь", color: "#D97706", serviceIds: ["ekadashi_calendar"] },
  {
    id: "folder-practice",
    name: "Практика",
    color: "#10B981",
    serviceIds: ["path_tracker", "sadhu_sanga", "seva", "education", "library"],
  },
  {
    id: "folder-content",
    name: "Контент",
    color: "#8B5CF6",
    serviceIds: ["feed", "news", "multimedia", "video_circles"],
  },
  {
    id: "folder-services",
    name: "Сервисы",
    color: "#F59E0B",
    serviceIds: ["services_catalog", "cafe", "shops", "ads", "dating"],
  },
  { id: "folder-games", name: "Игры", color: "#7C3AED", serviceIds: ["zevo_battle_of_sages"] },
  { id: "folder-travel", name: "Путешествия", color: "#D67D3E", serviceIds: ["travel", "map", "dhama"] },
  { id: "folder-profile", name: "Профиль", color: "#6B7280", serviceIds: ["support", "settings"] },
] as const satisfies FolderDefinition[];

/**
 * The order gives the slots: contacts 0, calls 1, services 2. These services are in none of the
 * folders above.
 */
export const DEFAULT_QUICK_ACCESS_SERVICE_IDS = [
  "contacts",
  "calls",
  "services",
] as const satisfies PortalServiceId[];

export const FOLDER_COLORS = [
  "#3B82F6",
  "#EC4899",
  "#10B981",
  "#F59E0B",
  "#8B5CF6",
  "#EF4444",
  "#6B7280",
  "#D67D3E",
] as const;

/** Layout of a new user. */
export function createDefaultLayout(): PortalLayout {
  // Taken once, so that the layout and its widget canvas start with equal timestamps.
  const now = Date.now();
  // Without a mark, tiles get the same ids in every new layout, such as `item-chat`.
  const folders = DEFAULT_PORTAL_FOLDER_DEFINITIONS.map(({ id, serviceIds }) =>
    createDefaultFolder(
      id,
      serviceIds.map((serviceId) => createItem(serviceId)),
    ),
  );
  return {
    pages: [{ id: "page-1", items: renumber(folders), widgets: [], order: 0 }],
    widgetCanvas: { widgets: [], lastModified: now },
    quickAccess: mapQuickAccessIdsToItems(DEFAULT_QUICK_ACCESS_SERVICE_IDS),
    activePageIndex: 0,
    gridColumns: 4,
    iconSize: "medium",
    lastModified: now,
    syncedWithServer: false,
  };
}

export type DefaultFolderId = (typeof DEFAULT_PORTAL_FOLDER_DEFINITIONS)[number]["id"];

export function createDefaultFolder(folderId: DefaultFolderId, tiles: PortalServiceItem[]): PortalFolder {
  // An id of type `DefaultFolderId` is always found. The defaults are there because `find` may
  // return undefined as far as the compiler knows; an id forced in by a cast would give a folder
  // with an empty name and color.
  const { name = "", color = "" } = DEFAULT_PORTAL_FOLDER_DEFINITIONS.find(({ id }) => id === folderId) ?? {};
  return { id: folderId, name, color, type: "folder", items: renumber(tiles), position: 0 };
}

/** Creates a service's tile. `mark` makes its id unique among tiles of the same service. */
export function createItem(serviceId: string, mark?: string | number): PortalServiceItem {
  // `map` gives `item-map`, and with mark 7 `item-map-7`. A mark of 0 counts too, because only
  // undefined means no mark.
  const id = mark === undefined ? `item-${serviceId}` : `item-${serviceId}-${mark}`;
  return { id, serviceId, type: "service", position: 0 };
}

/**
 * The prefix `qa-` keeps a dock tile's id apart from the `item-` id of the same service on a page.
 * Edits find tiles by id and look on the page first, so equal ids would pick the wrong tile.
 */
export function mapQuickAccessIdsToItems(serviceIds: readonly string[]): PortalServiceItem[] {
  return serviceIds.map((serviceId, position) => ({
    id: `qa-${serviceId}`,
    serviceId,
    type: "service",
    position,
  }));
}
