import type { RouteList } from "core/navigation/routes";

export type PortalRoutes = {
  Portal:
    | {
        /** A service that opens at once. */
        initialTab?: string;
        initialPage?: "portal" | "widgets";
        /** Shows the widgets. */
        returnToWidget?: boolean;
        /** Shows the services, whatever was shown before: the present time. */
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
