import { NavigationRouteContext } from "@react-navigation/native";
import { useContext } from "react";
import { navigationRef, type Params, type RouteName, replaceScreen } from "./open";

/**
 * Replaces the screen of the calling component, even if another one, e.g. a call, lies above it. Returns whether it was
 * on top; if not, the caller may have to notify the user.
 */
export function useReplace() {
  const screen = useContext(NavigationRouteContext)?.key;
  return <Name extends RouteName>(name: Name, ...[params]: Params<Name>): boolean => {
    const wasSeen = navigationRef.getRootState()?.routes.at(-1)?.key === screen;
    replaceScreen(screen, { name, params });
    return wasSeen;
  };
}
