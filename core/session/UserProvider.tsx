import { reloadTab, watchOtherTabs } from "platform/otherTabs";
import { watchConnectivity } from "platform/reachability";
import { createContext, type PropsWithChildren, useContext, useEffect, useSyncExternalStore } from "react";
import { watchPresence } from "./presence";
import { catchUpOnFarewells, registerPushToken } from "./pushToken";
import {
  changeSession,
  deleteAccount,
  getSession,
  isChangedElsewhere,
  loadUserProfile,
  login,
  logout,
  restoreSession,
  setActiveMath,
  subscribeSession,
  updateUserProfile,
} from "./session";
import type { GodModeMathFilter, PortalBlueprint } from "./user";

const operations = {
  login,
  logout,
  deleteAccount,
  loadUserProfile,
  updateUserProfile,
  setActiveMath,
  setTourCompleted: () => updateUserProfile({ isTourCompleted: true }),
  completePortalBootLoader: () => changeSession({ shouldShowPortalBootLoader: false }),
  setRoleDescriptor: (roleDescriptor?: PortalBlueprint) => changeSession({ roleDescriptor }),
  setGodModeFilters: (godModeFilters: GodModeMathFilter[]) => changeSession({ godModeFilters }),
};

type SessionAccess = ReturnType<typeof getSession> & typeof operations & { isLoggedIn: boolean };
const UserContext = createContext<SessionAccess | null>(null);

/** Knows whether somebody is signed in, and who. Draws nothing until that is clear. */
export function UserProvider({ children }: PropsWithChildren) {
  const session = useSyncExternalStore(subscribeSession, getSession);
  const userId = session.user?.ID;

  useEffect(() => {
    void restoreSession();
    return watchOtherTabs(() => {
      if (isChangedElsewhere()) reloadTab();
    });
  }, []);

  useEffect(() => watchConnectivity(({ isConnected }) => isConnected && void catchUpOnFarewells()), []);

  useEffect(() => {
    if (!userId) return;
    void loadUserProfile();
    void registerPushToken();
    return watchPresence();
  }, [userId]);

  if (session.isLoading) return null;
  return (
    <UserContext value={{ ...session, ...operations, isLoggedIn: userId !== undefined }}>
      {children}
    </UserContext>
  );
}

/** The session and what can be done with it. */
export function useUser(): SessionAccess {
  const session = useContext(UserContext);
  if (!session) throw new Error("useUser must be used within a UserProvider");
  return session;
}

/** For the keys of whatever is read for the signed-in person. */
export function useUserId(): number | undefined {
  return useUser().user?.ID;
}
