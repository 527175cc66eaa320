import type { RouteList } from "core/navigation/routes";

export type PortalRoutes = {
  Portal:
    | {
        /** Id of a service to open. */
        initialTab?: string;
        initialPage?: "portal" | "widgets";
        /** Shows the widgets. */
        returnToWidget?: boolean;
        /** Timestamp of the request. Switches back to the grid of services. */
        resetToGridAt?: number;
      }
    | undefined;
  WidgetSelection: { source?: string } | undefined;
  EkadashiCalendar: undefined;
};

export const portalRoutes: RouteList<PortalRoutes> = {
  Portal: {
    screen: () => import("./home/PortalMainScreen"),
    isHome: true,
    transition: "fade",
    isFullHeight: true,
  },
  WidgetSelection: {
    screen: () => import("./home/WidgetSelectionScreen"),
    transition: "quick",
    staysAwake: true,
  },
  EkadashiCalendar: { screen: () => import("./ekadashi/screen/EkadashiCalendarScreen") },
};
