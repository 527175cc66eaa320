/** What a person's portal shows: the one format on the device, on the server and in the app. */
export interface PortalLayout {
  /** In the order in which they are shown. */
  pages: PortalPage[];
  widgetCanvas: WidgetCanvas;
  /** The dock: at most three services, shown by `position`. */
  quickAccess: PortalServiceItem[];
  activePageIndex: number;
  gridColumns: number;
  iconSize: PortalIconSize;
  /** In milliseconds. The copy changed last wins, the device's or the server's. */
  lastModified: number;
  /** Whether the server has this very copy. */
  syncedWithServer: boolean;
  /** Made because this device had nothing to show: whatever the server keeps is better, edits or not. */
  isStandIn?: true;
}

export type PortalIconSize = "small" | "medium" | "large";

export interface PortalPage {
  id: string;
  items: PortalItem[];
  /** Earlier versions kept widgets on each page; today they lie on the canvas. */
  widgets: PortalWidget[];
  order: number;
}

export type PortalItem = PortalServiceItem | PortalFolder;

/** A service's tile, on a page, in a folder or in the dock. It keeps its id when it moves. */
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

/** One for the whole portal, beside the pages. */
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

/** What the picker hands over. No two widgets on the canvas are of one kind. */
export interface PortalWidgetKind {
  type: PortalWidgetType;
  size: PortalWidgetSize;
}

export interface PortalWidget extends PortalWidgetKind {
  id: string;
  position: number;
}
