import { NavigationRouteContext, StackActions } from "@react-navigation/native";
import { useContext } from "react";
import { finish } from "./finish";
import { navigationRef, type RouteName, replaceScreen } from "./open";

/**
 * Closes the screen on which the caller stands, and no other: while a save was on its way the person may have gone on.
 * `useAction(save, { onSuccess: useClose() })`. The first screen has none beneath it to return to: there the named one
 * takes its place, if there is any. Answers whether the person was looking at it: only then another one may open.
 */
export function useClose(home?: RouteName): () => boolean {
  const screen = useContext(NavigationRouteContext)?.key;
  return () => {
    const stack = navigationRef.getRootState();
    const place = stack?.routes.findIndex(({ key }) => key === screen) ?? -1;
    const wasSeen = stack?.routes.at(-1)?.key === screen;
    if (place === 0 && home) replaceScreen(screen, { name: home });
    if (place > 0)
      finish(() => navigationRef.dispatch({ ...StackActions.pop(), source: screen, target: stack?.key }));
    return wasSeen;
  };
}
