import { apiClient } from "core/api/apiClient";
import { list, text } from "core/api/records";

/** A post or a video circle, as short as a widget shows it. */
export interface FeedV2Item {
  id: string;
  type: string;
  preview: { thumbnail: string; image: string; text: string };
}

interface FeedQuery {
  limit?: number;
  /** Which kinds of items, joined by commas. */
  include?: string;
  mode?: "auto";
}

export const feedService = {
  async getFeedV2(query: FeedQuery = {}): Promise<{ items: FeedV2Item[] }> {
    const { data } = await apiClient.get("/v2/feed", { query: { ...query } });
    return {
      items: list(data.items, ({ id, type, preview }) => ({
        id: text(id),
        type: text(type),
        preview: {
          thumbnail: text(preview?.thumbnail),
          image: text(preview?.image),
          text: text(preview?.text),
        },
      })),
    };
  },
};
