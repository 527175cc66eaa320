import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type NewsRoutes = {
  NewsHome: undefined;
  NewsDetail: { newsId: number };
};

export const newsRoutes: RouteList<NewsRoutes> = {
  NewsHome: { screen: notHereYet },
  NewsDetail: { subject: "newsId", screen: notHereYet },
};
