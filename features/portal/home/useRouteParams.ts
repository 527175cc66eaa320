import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import type { PortalRoutes } from "../routes";
import type { usePages } from "./pages/usePages";

export type PortalParams = NonNullable<PortalRoutes["Portal"]>;

interface Portal extends Pick<ReturnType<typeof usePages>, "switchPage" | "resetToGrid"> {
  openService: (serviceId: string) => void;
  isVisibilityKnown: boolean;
}

/** Handles the route's parameters, then removes them so that they take effect only once. */
export function useRouteParams(params: PortalParams, portal: Portal): void {
  const { initialTab, initialPage, returnToWidget, resetToGridAt } = params;
  const { setParams } = useNavigation();

  const follow = useEffectEvent(() => {
    // In links "chat" has always meant the assistant.
    if (initialTab) portal.openService(initialTab === "chat" ? "services" : initialTab);
    if (initialPage || returnToWidget)
      portal.switchPage(findFirstPage(params), returnToWidget ? "legacy_return" : "route_param", false);
    if (resetToGridAt) portal.resetToGrid();
    setParams({
      initialTab: undefined,
      initialPage: undefined,
      returnToWidget: undefined,
      resetToGridAt: undefined,
    } as never);
  });
  // A link can arrive before the server's list of services that are closed for maintenance.
  const isReady = !initialTab || portal.isVisibilityKnown;
  useEffect(() => {
    if (!isReady) return;
    if (initialTab || initialPage || returnToWidget || resetToGridAt) follow();
  }, [isReady, initialTab, initialPage, returnToWidget, resetToGridAt]);
}

export const findFirstPage = ({ initialPage, returnToWidget }: PortalParams) =>
  (initialPage ?? (returnToWidget && "widgets")) === "widgets" ? "widgets" : "portal";
