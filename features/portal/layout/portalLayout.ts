/** A user's portal layout. The app, the device's storage and the server share this format. */
export interface PortalLayout {
  /** In display order. */
  pages: PortalPage[];
  widgetCanvas: WidgetCanvas;
  /** The dock: at most three services, ordered by `position`. */
  quickAccess: PortalServiceItem[];
  activePageIndex: number;
  gridColumns: number;
  iconSize: PortalIconSize;
  /** Timestamp in milliseconds. */
  lastModified: number;
  /** Whether the server has this version. */
  syncedWithServer: boolean;
}

export type PortalIconSize = "small" | "medium" | "large";

export interface PortalPage {
  id: string;
  items: PortalItem[];
  /** Deprecated: earlier versions kept widgets on each page, now they are in `widgetCanvas`. */
  widgets: PortalWidget[];
  order: number;
}

export type PortalItem = PortalServiceItem | PortalFolder;

/** Tile of a service on a page, in a folder or in the dock. Keeps its id when moved. */
export interface PortalServiceItem {
  id: string;
  serviceId: string;
  type: "service";
  position: number;
}

export interface PortalFolder {
  id: string;
  name: string;
  type: "folder";
  color: string;
  items: PortalServiceItem[];
  position: number;
}

/** The page of widgets next to the grid. */
export interface WidgetCanvas {
  widgets: PortalWidget[];
  lastModified: number;
}

export const widgetTypes = [
  "clock",
  "calendar",
  "circles_quick",
  "circles_panel",
  "feed_quick",
  "feed_mix",
] as const;
export const widgetSizes = ["1x1", "2x1", "2x2"] as const;

type PortalWidgetType = (typeof widgetTypes)[number];
export type PortalWidgetSize = (typeof widgetSizes)[number];

/** Type and size identify a kind of widget. The canvas holds at most one of each kind. */
export interface PortalWidgetKind {
  type: PortalWidgetType;
  size: PortalWidgetSize;
}

export interface PortalWidget extends PortalWidgetKind {
  id: string;
  position: number;
}
