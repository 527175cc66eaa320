import { getJson } from "core/api/getJson";
import { id, list } from "core/api/records";
import type { TraditionFilter } from "core/godMode/useTradition";
import type { Language } from "core/language/languages";
import { submit } from "core/submit/submit";
import { type NewsFeedPage, type NewsItem, readNewsFeedPage, readNewsItem } from "./newsRecords";

export interface NewsFeedParams extends TraditionFilter {
  lang: Language;
  category?: string;
  /** The organisation whose news the reader follows. */
  madh?: string;
  /** The reader's own feed, and not everybody's. */
  personalized: boolean;
}

/** What somebody can do with a source: be told of it, or keep it among the favourites. */
export type Mark = "subscribe" | "favorite";

/** There is no news in Hindi. */
const inLanguage = (lang: Language): Language => (lang === "hi" ? "ru" : lang);

/** What the community's sources write. */
export const newsService = {
  async getNews(wanted: NewsFeedParams, page: number, limit = 10): Promise<NewsFeedPage> {
    const query = { ...wanted, lang: inLanguage(wanted.lang), page, limit };
    return readNewsFeedPage(await getJson("/news", query));
  },

  async getNewsItem(newsId: number, lang: Language): Promise<NewsItem> {
    return readNewsItem(await getJson(`/news/${newsId}`, { lang: inLanguage(lang) }));
  },

  /** The sources that somebody has marked so. */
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
