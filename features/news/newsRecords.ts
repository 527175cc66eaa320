import { flag, id, type Json, list, number, text } from "core/api/records";

export interface NewsItem {
  id: number;
  title: string;
  summary: string;
  content: string;
  imageUrl: string;
  publishedAt: string;
  category: string;
  sourceId: number;
  sourceName: string;
  isImportant: boolean;
  /** Where it was first published: a video, say. */
  originalUrl: string;
  /** Separated by commas. */
  tags: string;
  viewsCount: number;
}

export interface NewsFeedPage {
  news: NewsItem[];
  /** From 1 on. */
  page: number;
  totalPages: number;
}

export const readNewsItem = (item: Json): NewsItem => ({
  id: id(item.id),
  title: text(item.title),
  summary: text(item.summary),
  content: text(item.content),
  imageUrl: text(item.imageUrl),
  publishedAt: text(item.publishedAt),
  category: text(item.category),
  sourceId: id(item.sourceId),
  sourceName: text(item.sourceName),
  isImportant: flag(item.isImportant),
  originalUrl: text(item.originalUrl),
  tags: text(item.tags),
  viewsCount: number(item.viewsCount),
});

export const readNewsFeedPage = ({ news, page, totalPages }: Json): NewsFeedPage => ({
  news: list(news, readNewsItem),
  page: number(page),
  totalPages: number(totalPages),
});
