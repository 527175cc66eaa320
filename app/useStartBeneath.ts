import { navigationRef } from "core/navigation/open";
import { useEffect } from "react";

/**
 * Some screens are open to guests and to members, and stay when somebody signs in or out. The one from which people go on
 * is then laid beneath them: nothing else would lead back.
 */
export function useStartBeneath(isLoggedIn: boolean): void {
  useEffect(() => {
    const stack = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    const start = isLoggedIn ? "Portal" : "Login";
    // An invitation goes on to the log-in itself.
    if (!stack || stack.routes.some(({ name }) => name === start || name === "RoomInviteEntry")) return;
    const open = stack.routes.map(({ key, name, params }) => ({ key, name, params }));
    navigationRef.reset({ index: open.length, routes: [{ name: start }, ...open] });
  }, [isLoggedIn]);
}
