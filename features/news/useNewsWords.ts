import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import type { NewsItem } from "./newsRecords";

/** Formats dates and categories of news in the user's language. */
export function useNewsWords() {
  const { find } = useTranslation();
  const format = useFormat();
  return {
    dateOf: ({ publishedAt }: NewsItem) => format.shortDate(publishedAt) || publishedAt,
    categoryOf: ({ category }: NewsItem) => find(`news.categories.${category}`) ?? category,
  };
}
