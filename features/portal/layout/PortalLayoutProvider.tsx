import { log } from "core/log";
import { useUser } from "core/session/UserProvider";
import { watchAppState } from "platform/appState";
import { watchPageEnd } from "platform/pageEnd";
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useState,
  useSyncExternalStore,
} from "react";
import { LayoutHolder } from "./LayoutHolder";
import { createLayoutOperations, type LayoutOperations } from "./layoutOperations";
import type { PortalLayout } from "./portalLayout";
import { getPortalServiceMaintenanceMessage, isPortalServiceVisibleForUser } from "./visibility";

interface PortalLayoutAccess extends LayoutOperations {
  layout: PortalLayout;
  /** Whether there is no layout of this user to show yet. */
  isLoading: boolean;
  /** Applies to the grid, the dock and the widgets. */
  isEditMode: boolean;
  /** Index of the grid's current page; it always exists. */
  currentPage: number;
  /** Whether the list of services that the server hides has loaded. */
  isVisibilityKnown: boolean;
  /** Whether the server currently shows a service to this user. */
  isServiceVisible: (serviceId: string) => boolean;
  /** Explanation for a hidden service, or "". */
  getServiceMaintenanceMessage: (serviceId: string) => string;
}

export const PortalLayoutContext = createContext<PortalLayoutAccess | null>(null);

/** Provides the signed-in user's portal layout. Reads the copy on this device while the splash is still shown. */
export function PortalLayoutProvider({ children }: PropsWithChildren) {
  const { ID = 0, role, godModeEnabled, isProfileComplete } = useUser().user ?? {};
  const [holder, setHolder] = useState(() => new LayoutHolder(ID));
  if (holder.userId !== ID) setHolder(new LayoutHolder(ID));
  const { visibility, ...state } = useSyncExternalStore(holder.subscribe, holder.get, holder.get);

  useEffect(() => {
    const stops = [watchAppState(() => holder.sync()), watchPageEnd(() => holder.sendNow())];
    return () => {
      for (const stop of stops) stop();
      holder.leave();
    };
  }, [holder]);
  useEffect(() => {
    if (holder.userId === 0) return;
    holder
      .build({ role, godModeEnabled, isProfileComplete })
      .catch((error) => log.failure("Failed to initialize portal layout:", error));
  }, [holder, role, godModeEnabled, isProfileComplete]);

  const portal: PortalLayoutAccess = {
    ...state,
    ...createLayoutOperations(holder),
    isServiceVisible: (serviceId) => isPortalServiceVisibleForUser(serviceId, visibility, role),
    getServiceMaintenanceMessage: (serviceId) => getPortalServiceMaintenanceMessage(serviceId, visibility),
  };
  return <PortalLayoutContext value={portal}>{children}</PortalLayoutContext>;
}

/** Returns the signed-in user's portal layout and all operations on it. */
export function usePortalLayout(): PortalLayoutAccess {
  const portal = useContext(PortalLayoutContext);
  if (!portal) throw new Error("usePortalLayout must be used within a PortalLayoutProvider");
  return portal;
}
