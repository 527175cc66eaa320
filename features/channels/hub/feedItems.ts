import type { ChannelPost, FeedPage, PromotedAd } from "../channelRecords";

export type FeedListItem =
  { key: string; type: "post"; post: ChannelPost } | { key: string; type: "ad"; ad: PromotedAd };

/** Inserts an ad after every few posts. A shorter feed ends with one. */
export function buildFeedItems(
  posts: ChannelPost[],
  { promotedAds, promotedInsertEvery }: Pick<FeedPage, "promotedAds" | "promotedInsertEvery">,
): FeedListItem[] {
  const [first] = promotedAds;
  const items = posts.flatMap((post, index): FeedListItem[] => {
    const own = { key: `post-${post.ID}`, type: "post", post } as const;
    const place = (index + 1) / promotedInsertEvery;
    const ad = Number.isInteger(place) ? promotedAds[place - 1] : undefined;
    return ad ? [own, { key: `ad-${ad.id}-${index}`, type: "ad", ad }] : [own];
  });
  if (first && posts.length > 0 && items.length === posts.length)
    items.push({ key: `ad-tail-${first.id}`, type: "ad", ad: first });
  return items;
}
