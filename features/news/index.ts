export type { NewsFeedPage, NewsItem } from "./newsRecords";
