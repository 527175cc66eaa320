import { watchConnectivity } from "platform/reachability";
import { createContext, type PropsWithChildren, useContext, useEffect, useSyncExternalStore } from "react";
import { followOtherTabs } from "./followOtherTabs";
import { watchPresence } from "./presence";
import { syncPushToken } from "./pushToken";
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

/** Provides the session. Renders nothing until it has been restored. */
export function UserProvider({ children }: PropsWithChildren) {
  const session = useSyncExternalStore(subscribeSession, getSession);
  const userId = session.user?.ID;
  const presentId = findPresentId(session);

  useEffect(() => {
    void restoreSession();
    return followOtherTabs();
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another user's push token has to be registered, too
  useEffect(() => {
    const stopWatching = watchConnectivity(({ isConnected }) => isConnected && void syncPushToken());
    const timer = setInterval(syncPushToken, 60_000);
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

/** The session with its operations. */
export function useUser(): SessionAccess {
  const session = useContext(UserContext);
  if (!session) throw new Error("useUser must be used within a UserProvider");
  return session;
}

/** For query keys. */
export function useUserId(): number | undefined {
  return useUser().user?.ID;
}

/** For background work while a user is signed in. Undefined in a tab whose account was signed out in another one. */
export function usePresentUserId(): number | undefined {
  return findPresentId(useUser());
}

const findPresentId = ({ user, isChangedElsewhere }: SessionState) =>
  isChangedElsewhere ? undefined : user?.ID;
