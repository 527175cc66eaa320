import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type DhamaRoutes = {
  DhamaHome: { collectionSlug?: string } | undefined;
  DhamaMap: { collectionSlug?: string } | undefined;
  DhamaCollectionDetail: { slug: string };
  HolyPlaceDetail: { slug: string };
};

export const dhamaRoutes: RouteList<DhamaRoutes> = {
  DhamaHome: { title: "dhama.homeTitle", screen: notHereYet },
  DhamaMap: { title: "dhama.mapTitle", screen: notHereYet },
  DhamaCollectionDetail: { title: "dhama.collectionDetailTitle", subject: "slug", screen: notHereYet },
  HolyPlaceDetail: { title: "dhama.placeDetailTitle", subject: "slug", screen: notHereYet },
};
