import { flag, id, many, number, shape, text } from "core/api/records";

export type NewsItem = ReturnType<typeof readNewsItem>;
export const readNewsItem = shape({
  id,
  title: text,
  summary: text,
  content: text,
  imageUrl: text,
  publishedAt: text,
  category: text,
  sourceId: id,
  sourceName: text,
  isImportant: flag,
  /** Where it was first published: a video, say. */
  originalUrl: text,
  /** Separated by commas. */
  tags: text,
  viewsCount: number,
});

export type NewsFeedPage = ReturnType<typeof readNewsFeedPage>;
export const readNewsFeedPage = shape({
  news: many(readNewsItem),
  /** From 1 on. */
  page: number,
  totalPages: number,
});
