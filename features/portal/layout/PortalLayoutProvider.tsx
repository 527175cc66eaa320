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
  /** Whether there is nothing of this person's own to show yet. */
  isLoading: boolean;
  /** One mode for the grid, the dock and the widgets. */
  isEditMode: boolean;
  /** The page that the grid shows, always one of those there are. */
  currentPage: number;
  /** Whether it is known already which services the server hides. */
  isVisibilityKnown: boolean;
  /** Whether the server lets this person see a service for now. */
  isServiceVisible: (serviceId: string) => boolean;
  /** What the server says about a hidden service, or "". */
  getServiceMaintenanceMessage: (serviceId: string) => string;
}

export const PortalLayoutContext = createContext<PortalLayoutAccess | null>(null);

/** Holds the signed-in person's portal. It reads the device's copy while the splash is still seen. */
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

/** The layout of the signed-in person's portal, and everything that can be done with it. */
export function usePortalLayout(): PortalLayoutAccess {
  const portal = useContext(PortalLayoutContext);
  if (!portal) throw new Error("usePortalLayout must be used within a PortalLayoutProvider");
  return portal;
}
