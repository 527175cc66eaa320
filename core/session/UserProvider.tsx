import { watchConnectivity } from "platform/reachability";
import { createContext, type PropsWithChildren, useContext, useEffect, useSyncExternalStore } from "react";
import { followOtherTabs } from "./followOtherTabs";
import { watchPresence } from "./presence";
import { informServer } from "./pushToken";
import {
  changeSession,
  deleteAccount,
  getSession,
  loadUserProfile,
  login,
  logout,
  restoreSession,
  type SessionState,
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
  const presentId = findPresentId(session);

  useEffect(() => {
    void restoreSession();
    return followOtherTabs();
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: somebody else's pushes are another thing to tell
  useEffect(() => {
    const stopWatching = watchConnectivity(({ isConnected }) => isConnected && void informServer());
    const timer = setInterval(informServer, 60_000);
    return () => {
      stopWatching();
      clearInterval(timer);
    };
  }, [presentId]);

  useEffect(() => {
    if (!presentId) return;
    void loadUserProfile();
    return watchPresence();
  }, [presentId]);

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

/** For what goes on by itself as long as somebody is signed in: not in a tab that others have signed out meanwhile. */
export function usePresentUserId(): number | undefined {
  return findPresentId(useUser());
}

const findPresentId = ({ user, isChangedElsewhere }: SessionState) =>
  isChangedElsewhere ? undefined : user?.ID;
