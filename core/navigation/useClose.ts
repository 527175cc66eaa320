import { NavigationRouteContext, StackActions } from "@react-navigation/native";
import { useContext } from "react";
import { finish } from "./finish";
import { navigationRef, type RouteName, replaceScreen } from "./open";

/**
 * Closes the screen of the calling component, even if the user has opened another one above it meanwhile:
 * `useAction(save, { onSuccess: useClose() })`. If it is the first screen, it is replaced with `home`, if given.
 * Returns whether it was on top: only then should the caller open another screen.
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
