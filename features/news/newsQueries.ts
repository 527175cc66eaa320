/*
 * Ties each news request to its cache key, so that components using the same definition share one
 * result. The keys start with the user's id, which keeps accounts apart, and include the
 * parameters that change the answer.
 */
import { infiniteQueryOptions, keepPreviousData, queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import { countedPages } from "core/query/useRead";
import { type Mark, type NewsFeedParams, newsService } from "./newsService";

type UserId = number | undefined;

/** The previous result stays visible while a new filter is loading. */
export const feedQuery = (userId: UserId, wanted: NewsFeedParams) =>
  infiniteQueryOptions({
    queryKey: [userId, "news", "feed", wanted],
    queryFn: ({ pageParam }) => newsService.getNews(wanted, pageParam),
    ...countedPages,
    placeholderData: keepPreviousData,
  });

export const newsItemQuery = (userId: UserId, newsId: number, lang: Language) =>
  queryOptions({
    queryKey: [userId, "news", "item", newsId, lang],
    queryFn: () => newsService.getNewsItem(newsId, lang),
  });

/**
 * SourceMark edits this entry directly, so the result has to remain a plain list of source ids.
 */
export const markedQuery = (userId: UserId, mark: Mark) =>
  queryOptions({ queryKey: [userId, "news", "marked", mark], queryFn: () => newsService.getMarked(mark) });
