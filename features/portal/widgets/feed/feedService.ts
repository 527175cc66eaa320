import { getJson } from "core/api/getJson";
import { type Json, list, text } from "core/api/records";

interface FeedQuery {
  limit?: number;
  /** Which kinds of items, joined by commas. */
  include?: string;
  mode?: "auto";
}

export const feedService = {
  async getFeedV2(query: FeedQuery = {}): Promise<{ items: FeedV2Item[] }> {
    const data = await getJson("/v2/feed", query);
    return {
      items: list(data.items, readItem),
    };
  },
};

/** A post or a video circle, as short as a widget shows it. */
export type FeedV2Item = ReturnType<typeof readItem>;
const readItem = ({ id, type, preview }: Json) => ({
  id: text(id),
  type: text(type),
  preview: {
    thumbnail: text(preview?.thumbnail),
    image: text(preview?.image),
    text: text(preview?.text),
  },
});
