/*
 * Maps the news routes to their screens, whose modules are imported only when needed.
 */
import type { RouteList } from "core/navigation/routes";

/**
 * NewsHome takes no parameters.
 */
export type NewsRoutes = {
  NewsHome: undefined;
  NewsDetail: { newsId: number };
};

export const newsRoutes: RouteList<NewsRoutes> = {
  NewsHome: { screen: () => import("./feed/NewsScreen") },
  NewsDetail: { subject: "newsId", screen: () => import("./item/NewsDetailScreen") },
};
