import { useTranslation } from "core/language/useTranslation";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import Radio from "lucide-react-native/icons/radio";
import { useState } from "react";
import type { ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { CommentsSheet } from "../comments/CommentsSheet";
import { PostSkeletons } from "../posts/PostSkeletons";
import { getPostWords } from "../posts/postWords";
import { FeedPostCard } from "./FeedPostCard";
import { buildFeedItems } from "./feedItems";
import { PromotedCard } from "./PromotedCard";

/** Posts of all channels, with ads in between. */
export function Feed() {
  const { t } = useTranslation();
  const [commented, setCommented] = useState<ChannelPost>();
  const [viewed] = useState(() => new Set<number>());
  const { query, items } = useFeed();
  const words = getPostWords(t);
  return (
    <>
      <PagedList
        query={query}
        items={items}
        keyOf={({ key }) => key}
        renderItem={(item) =>
          item.type === "ad" ? (
            <PromotedCard ad={item.ad} />
          ) : (
            <FeedPostCard post={item.post} words={words} viewed={viewed} onComments={setCommented} />
          )
        }
        gap={14}
        loading={<PostSkeletons />}
        empty={
          <Empty
            icon={Radio}
            title={t("portal.channelsHub.empty.feedTitle")}
            body={t("portal.channelsHub.empty.feedSubtitle")}
          />
        }
      />
      <CommentsSheet post={commented} words={words} onClose={() => setCommented(undefined)} />
    </>
  );
}

function useFeed() {
  const query = useLongRead({
    queryKey: channelsKeys.feed(useUserId()),
    queryFn: async ({ pageParam: page }) => ({
      ...(await channelService.getFeed({ page, limit: 20 })),
      page,
    }),
    ...countedPages,
  });
  const pages = query.data?.pages ?? [];
  const [first] = pages;
  // A post can appear again on the next page when new ones arrive. Counting it twice would shift the ads.
  const posts = new Map(pages.flatMap(({ posts }) => posts.map((post) => [post.ID, post])));
  return { query, items: first && buildFeedItems([...posts.values()], first) };
}
