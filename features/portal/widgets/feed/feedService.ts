/*
 * Requests the mixed feed and passes its items through a reader that picks out the fields the
 * widgets need.
 */
import { getJson } from "core/api/getJson";
import { list, shape, text } from "core/api/records";

interface FeedQuery {
  limit?: number;
  /** Comma-separated types of items. */
  include?: string;
  mode?: "auto";
}

/** Preview of a post or video circle. */
export type FeedV2Item = ReturnType<typeof readItem>;
/**
 * FeedV2Item is derived from this reader, so a field added here also appears in the type.
 */
const readItem = shape({
  id: text,
  type: text,
  preview: shape({
    thumbnail: text,
    image: text,
    text,
  }),
});

export const feedService = {
  async getFeedV2(query: FeedQuery = {}): Promise<{ items: FeedV2Item[] }> {
    const data = await getJson("/v2/feed", query);
    return {
      items: list(data.items, readItem),
    };
  },
};
