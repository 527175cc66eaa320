import { NavigationRouteContext } from "@react-navigation/native";
import { useContext } from "react";
import { type RouteName, replaceScreen, type replaceWith } from "./open";

/**
 * Opens a screen in place of the one on which the caller stands, and of no other: what moves it on may come while
 * something else lies above, a call for instance.
 */
export function useReplace(): typeof replaceWith {
  const screen = useContext(NavigationRouteContext)?.key;
  return (name: RouteName, params?: object) => replaceScreen(screen, { name, params });
}
