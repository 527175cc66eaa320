import { NavigationRouteContext, StackActions } from "@react-navigation/native";
import { useContext } from "react";
import { finish } from "./finish";
import { navigationRef } from "./open";

/**
 * Closes the screen on which the caller stands, and no other: while a save was on its way the person may have gone on.
 * `useAction(save, { onSuccess: useClose() })`
 */
export function useClose(): () => void {
  const screen = useContext(NavigationRouteContext)?.key;
  return () => {
    const stack = navigationRef.getRootState();
    // The first screen has none beneath it to return to.
    if (!stack || stack.routes.findIndex(({ key }) => key === screen) <= 0) return;
    finish(() => navigationRef.dispatch({ ...StackActions.pop(), source: screen, target: stack.key }));
  };
}
