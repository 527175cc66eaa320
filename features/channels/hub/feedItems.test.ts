import type { ChannelPost, PromotedAd } from "../channelRecords";
import { buildFeedItems } from "./feedItems";

test.each([
  ["an ad after every fourth post", 10, 3, 4, "pppp1pppp2pp"],
  ["each ad once", 7, 1, 2, "pp1ppppp"],
  ["more ads than places", 7, 5, 3, "ppp1ppp2p"],
  ["a short feed ends with the first", 3, 2, 4, "ppp1"],
  ["no posts, no ads", 0, 2, 4, ""],
  ["no ads", 5, 0, 4, "ppppp"],
])("%s", (_, postCount, adCount, promotedInsertEvery, shown) => {
  const posts = Array.from({ length: postCount }, (_, ID) => ({ ID }) as ChannelPost);
  const promotedAds = Array.from({ length: adCount }, (_, index) => ({ id: index + 1 }) as PromotedAd);
  const items = buildFeedItems(posts, { promotedAds, promotedInsertEvery });
  expect(items.map((item) => (item.type === "ad" ? item.ad.id : "p")).join("")).toBe(shown);
  expect(new Set(items.map(({ key }) => key)).size).toBe(items.length);
});
