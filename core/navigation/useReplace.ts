import { NavigationRouteContext } from "@react-navigation/native";
import { useContext } from "react";
import { navigationRef, type Params, type RouteName, replaceScreen } from "./open";

/**
 * Opens a screen in place of the one on which the caller stands, and of no other: what moves it on may come while
 * something else lies above, a call for instance. Answers whether the person was looking at it; whoever wasn't may want to
 * be told.
 */
export function useReplace() {
  const screen = useContext(NavigationRouteContext)?.key;
  return <Name extends RouteName>(name: Name, ...[params]: Params<Name>): boolean => {
    const wasSeen = navigationRef.getRootState()?.routes.at(-1)?.key === screen;
    replaceScreen(screen, { name, params });
    return wasSeen;
  };
}
