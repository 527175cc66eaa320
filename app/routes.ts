/*
 * Merges the routes of the features into one table, derives the parameter types for navigation
 * from it, and hands it to the navigation code on import. Order matters in the table, because the
 * start screen is the first route that `isOpenTo` admits. If two features declared the same name,
 * the later spread would replace the route but leave it at the earlier position.
 */
import { declareRoutes } from "core/navigation/open";
import type { AnyRoute, Route } from "core/navigation/routes";
import { accountRoutes } from "features/account/routes";
import { adsRoutes } from "features/ads/routes";
import { cafesRoutes } from "features/cafes/routes";
import { callRoutes } from "features/calls/routes";
import { channelsRoutes } from "features/channels/routes";
import { charityRoutes } from "features/charity/routes";
import { chatRoutes } from "features/chat/routes";
import { connectRoutes } from "features/connect/routes";
import { datingRoutes } from "features/dating/routes";
import { dhamaRoutes } from "features/dhama/routes";
import { educationRoutes } from "features/education/routes";
import { friendsRoutes } from "features/friends/routes";
import { libraryRoutes } from "features/library/routes";
import { mapRoutes } from "features/map/routes";
import { marketRoutes } from "features/market/routes";
import { multimediaRoutes } from "features/multimedia/routes";
import { newsRoutes } from "features/news/routes";
import { pathTrackerRoutes } from "features/path-tracker/routes";
import { peopleRoutes } from "features/people/routes";
import { portalRoutes } from "features/portal/routes";
import { referralRoutes } from "features/referral/routes";
import { roomsRoutes } from "features/rooms/routes";
import { sadhuSangaRoutes } from "features/sadhu-sanga/routes";
import { servicesRoutes } from "features/services/routes";
import { settingsRoutes } from "features/settings/routes";
import { supportRoutes } from "features/support/routes";
import { travelRoutes } from "features/travel/routes";
import { walletRoutes } from "features/wallet/routes";
import { zevoRoutes } from "features/zevo/routes";

/** All routes of the app by name. The first one open to the user is the start screen. */
const declared = {
  ...portalRoutes,
  ...accountRoutes,
  ...callRoutes,
  ...chatRoutes,
  ...friendsRoutes,
  ...peopleRoutes,
  ...roomsRoutes,
  ...walletRoutes,
  ...charityRoutes,
  ...referralRoutes,
  ...marketRoutes,
  ...servicesRoutes,
  ...channelsRoutes,
  ...sadhuSangaRoutes,
  ...cafesRoutes,
  ...multimediaRoutes,
  ...settingsRoutes,
  ...supportRoutes,
  ...libraryRoutes,
  ...newsRoutes,
  ...mapRoutes,
  ...dhamaRoutes,
  ...travelRoutes,
  ...datingRoutes,
  ...adsRoutes,
  ...connectRoutes,
  ...educationRoutes,
  ...pathTrackerRoutes,
  ...zevoRoutes,
};

type Declared = typeof declared;
/**
 * Unpacks the parameters of each route: a `Route<{ userId: number }>` becomes `{ userId: number
 * }`. Whatever isn't a `Route` becomes `never`.
 */
type AppRoutes = { [Name in keyof Declared]: Declared[Name] extends Route<infer Params> ? Params : never };

/**
 * React Navigation reads this global interface as the default list of screens, so its hooks know
 * the names and parameters without type arguments.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends AppRoutes {}
  }
}

/**
 * Widened to `AnyRoute`, so that optional settings such as `openTo` can be read from a route that
 * doesn't set them. The exact types live on in `AppRoutes`.
 */
export const routes: Record<keyof AppRoutes, AnyRoute> = declared;
export type RouteName = keyof typeof routes;

declareRoutes(routes);

/**
 * A route without `openTo` is for members, so forgetting the setting hides a screen from guests
 * instead of exposing it. One for "guests" closes after the sign-in: for a member the comparison
 * is "guests" with "members", which fails.
 */
export function isOpenTo(route: AnyRoute, isLoggedIn: boolean): boolean {
  const openTo = route.openTo ?? "members";
  return openTo === "everybody" || openTo === (isLoggedIn ? "members" : "guests");
}
