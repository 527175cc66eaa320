import { getJson } from "core/api/getJson";
import { id, list } from "core/api/records";
import type { TraditionFilter } from "core/godMode/useTradition";
import type { Language } from "core/language/languages";
import { submit } from "core/submit/submit";
import { type NewsFeedPage, type NewsItem, readNewsFeedPage, readNewsItem } from "./newsRecords";

export interface NewsFeedParams extends TraditionFilter {
  lang: Language;
  category?: string;
  /** Tradition of the user, or the one selected in god mode. */
  madh?: string;
  /** Only items for this user, or all of them. */
  personalized: boolean;
}

/** Relation of a user to a source. */
export type Mark = "subscribe" | "favorite";

/** News aren't available in Hindi. */
const inLanguage = (lang: Language): Language => (lang === "hi" ? "ru" : lang);

/** News from the community's sources. */
export const newsService = {
  async getNews(wanted: NewsFeedParams, page: number, limit = 10): Promise<NewsFeedPage> {
    const query = { ...wanted, lang: inLanguage(wanted.lang), page, limit };
    return readNewsFeedPage(await getJson("/news", query));
  },

  async getNewsItem(newsId: number, lang: Language): Promise<NewsItem> {
    return readNewsItem(await getJson(`/news/${newsId}`, { lang: inLanguage(lang) }));
  },

  /** Ids of the sources that the user has subscribed to or marked as favourites. */
  async getMarked(mark: Mark): Promise<number[]> {
    const name = mark === "subscribe" ? "subscriptions" : "favorites";
    const answer = await getJson(`/news/${name}`);
    return list(answer[name], id);
  },

  async setMarked(mark: Mark, sourceId: number, isMarked: boolean): Promise<void> {
    const method = isMarked ? "POST" : "DELETE";
    await submit(`/news/sources/${sourceId}/${mark}`, {}, "retry", { method });
  },
};
