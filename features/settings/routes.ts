/*
 * Declares the route AppSettings, which takes no parameters and imports its screen on demand.
 */
import type { RouteList } from "core/navigation/routes";

export type SettingsRoutes = { AppSettings: undefined };

export const settingsRoutes: RouteList<SettingsRoutes> = {
  AppSettings: { screen: () => import("./AppSettingsScreen"), transition: "slide", staysAwake: true },
};
