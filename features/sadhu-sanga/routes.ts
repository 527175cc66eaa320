/*
 * Lists the section's screens twice: as a type with their parameters, here none, and as functions
 * that import each screen. A screen's module isn't loaded until its function is called. Keep the
 * names in both lists the same.
 */
import type { RouteList } from "core/navigation/routes";

export type SadhuSangaRoutes = {
  SadhuSangaHub: undefined;
  SadhuSangaSchedule: undefined;
  SadhuSangaLive: undefined;
  SadhuSangaProfile: undefined;
  SadhuSangaSmartPush: undefined;
};

export const sadhuSangaRoutes: RouteList<SadhuSangaRoutes> = {
  SadhuSangaHub: { screen: () => import("./hub/SadhuSangaHubScreen") },
  SadhuSangaSchedule: { screen: () => import("./schedule/SadhuSangaScheduleScreen") },
  SadhuSangaLive: { screen: () => import("./live/SadhuSangaLiveScreen") },
  SadhuSangaProfile: { screen: () => import("./profile/SadhuSangaProfileScreen") },
  SadhuSangaSmartPush: { screen: () => import("./reminders/SadhuSangaSmartPushScreen") },
};
