/*
 * Declares the guide's screens and the parameters each accepts, and maps every name to a loader.
 */
import type { RouteList } from "core/navigation/routes";

export type DhamaRoutes = {
  DhamaHome: { collectionSlug?: string } | undefined;
  DhamaMap: { collectionSlug?: string } | undefined;
  DhamaCollectionDetail: { slug: string };
  HolyPlaceDetail: { slug: string };
};

/**
 * The imports sit inside functions, so a screen's module is loaded when its function is called,
 * not along with this table.
 */
export const dhamaRoutes: RouteList<DhamaRoutes> = {
  DhamaHome: { screen: () => import("./home/DhamaHomeScreen") },
  DhamaMap: { subject: "collectionSlug", screen: () => import("./map/DhamaMapScreen") },
  DhamaCollectionDetail: {
    subject: "slug",
    screen: () => import("./collection/DhamaCollectionDetailScreen"),
  },
  HolyPlaceDetail: { subject: "slug", screen: () => import("./place/HolyPlaceDetailScreen") },
};
