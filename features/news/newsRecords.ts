/*
 * Defines the fields of news answers once, as readers, and derives the types from them, so that a
 * field added to a reader also appears in its type.
 */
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
  /** URL of the original publication, such as a video. */
  originalUrl: text,
  /** Comma-separated. */
  tags: text,
  viewsCount: number,
});

export type NewsFeedPage = ReturnType<typeof readNewsFeedPage>;
/**
 * Reads each entry of `news` with the item reader above.
 */
export const readNewsFeedPage = shape({
  news: many(readNewsItem),
  /** Starts at 1. */
  page: number,
  totalPages: number,
});
