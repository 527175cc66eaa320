import type { RouteList } from "core/navigation/routes";

export type PortalRoutes = {
  Portal:
    | { initialTab?: string; initialPage?: string; returnToWidget?: boolean; resetToGridAt?: number }
    | undefined;
};

export const portalRoutes: RouteList<PortalRoutes> = {
  Portal: { screen: () => import("./PortalMainScreen"), transition: "fade" },
};
