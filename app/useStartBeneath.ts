import { navigationRef } from "core/navigation/open";
import { useEffect } from "react";

/**
 * Puts the start screen beneath the open ones after a sign-in or sign-out. Screens that are open to guests and members
 * stay in the stack then, and would have nothing to go back to.
 */
export function useStartBeneath(isLoggedIn: boolean): void {
  useEffect(() => {
    const stack = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    const start = isLoggedIn ? "Portal" : "Login";
    // An invitation opens the log-in itself.
    if (!stack || stack.routes.some(({ name }) => name === start || name === "RoomInviteEntry")) return;
    const open = stack.routes.map(({ key, name, params }) => ({ key, name, params }));
    navigationRef.reset({ index: open.length, routes: [{ name: start }, ...open] });
  }, [isLoggedIn]);
}
