import { flag, id, type Json, list, number, text } from "core/api/records";

export type NewsItem = ReturnType<typeof readNewsItem>;
export const readNewsItem = (item: Json) => ({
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
  /** Where it was first published: a video, say. */
  originalUrl: text(item.originalUrl),
  /** Separated by commas. */
  tags: text(item.tags),
  viewsCount: number(item.viewsCount),
});

export type NewsFeedPage = ReturnType<typeof readNewsFeedPage>;
export const readNewsFeedPage = ({ news, page, totalPages }: Json) => ({
  news: list(news, readNewsItem),
  /** From 1 on. */
  page: number(page),
  totalPages: number(totalPages),
});
