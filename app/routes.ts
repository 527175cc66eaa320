import { declareRoutes } from "core/navigation/open";
import type { AnyRoute } from "core/navigation/routes";
import { type AccountRoutes, accountRoutes } from "features/account/routes";
import { type AdsRoutes, adsRoutes } from "features/ads/routes";
import { type CafesRoutes, cafesRoutes } from "features/cafes/routes";
import { type CallRoutes, callRoutes } from "features/calls/routes";
import { type ChannelsRoutes, channelsRoutes } from "features/channels/routes";
import { type CharityRoutes, charityRoutes } from "features/charity/routes";
import { type ChatRoutes, chatRoutes } from "features/chat/routes";
import { type ConnectRoutes, connectRoutes } from "features/connect/routes";
import { type DatingRoutes, datingRoutes } from "features/dating/routes";
import { type DhamaRoutes, dhamaRoutes } from "features/dhama/routes";
import { type EducationRoutes, educationRoutes } from "features/education/routes";
import { type FriendsRoutes, friendsRoutes } from "features/friends/routes";
import { type LibraryRoutes, libraryRoutes } from "features/library/routes";
import { type MapRoutes, mapRoutes } from "features/map/routes";
import { type MarketRoutes, marketRoutes } from "features/market/routes";
import { type MultimediaRoutes, multimediaRoutes } from "features/multimedia/routes";
import { type NewsRoutes, newsRoutes } from "features/news/routes";
import { type PathTrackerRoutes, pathTrackerRoutes } from "features/path-tracker/routes";
import { type PeopleRoutes, peopleRoutes } from "features/people/routes";
import { type PortalRoutes, portalRoutes } from "features/portal/routes";
import { type ReferralRoutes, referralRoutes } from "features/referral/routes";
import { type RoomsRoutes, roomsRoutes } from "features/rooms/routes";
import { type SadhuSangaRoutes, sadhuSangaRoutes } from "features/sadhu-sanga/routes";
import { type ServicesRoutes, servicesRoutes } from "features/services/routes";
import { type SettingsRoutes, settingsRoutes } from "features/settings/routes";
import { type SupportRoutes, supportRoutes } from "features/support/routes";
import { type TravelRoutes, travelRoutes } from "features/travel/routes";
import { type WalletRoutes, walletRoutes } from "features/wallet/routes";
import { type ZevoRoutes, zevoRoutes } from "features/zevo/routes";

type AppRoutes = PortalRoutes &
  CallRoutes &
  ChatRoutes &
  FriendsRoutes &
  PeopleRoutes &
  RoomsRoutes &
  WalletRoutes &
  CharityRoutes &
  ReferralRoutes &
  MarketRoutes &
  ServicesRoutes &
  ChannelsRoutes &
  SadhuSangaRoutes &
  CafesRoutes &
  MultimediaRoutes &
  AccountRoutes &
  SettingsRoutes &
  SupportRoutes &
  LibraryRoutes &
  NewsRoutes &
  MapRoutes &
  DhamaRoutes &
  TravelRoutes &
  DatingRoutes &
  AdsRoutes &
  ConnectRoutes &
  EducationRoutes &
  PathTrackerRoutes &
  ZevoRoutes;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AppRoutes {}
  }
}

/** Every screen of the app by its name. The first one open to a person is where they start. */
export const routes: Record<keyof AppRoutes, AnyRoute> = {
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

export type RouteName = keyof typeof routes;

declareRoutes(routes);

export function isOpenTo(route: AnyRoute, isLoggedIn: boolean): boolean {
  const openTo = route.openTo ?? "members";
  return openTo === "everybody" || openTo === (isLoggedIn ? "members" : "guests");
}
