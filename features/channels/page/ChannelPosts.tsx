import { keepPreviousData, useQueryClient } from "@tanstack/react-query";
import type { FlashListRef } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import NotebookPen from "lucide-react-native/icons/notebook-pen";
import { type ReactElement, type Ref, useState } from "react";
import { View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { CommentsSheet } from "../comments/CommentsSheet";
import { PostSkeletons } from "../posts/PostSkeletons";
import { ChannelPostCard } from "./ChannelPostCard";
import type { ChannelView } from "./ChannelView";
import { getPageWords } from "./pageWords";

interface Props extends ChannelView {
  /** Scrolls with the posts. */
  header: ReactElement;
  /** Whether the team sees unpublished posts. */
  includeDraft: boolean;
  onShowDrafts: () => void;
  /** "first" shows three posts and a button for the rest. Default: all. */
  show?: "first" | "none";
  onShowAll?: () => void;
  scroller?: Ref<FlashListRef<ChannelPost>>;
}

const firstPosts = 3;
const nothing = <View />;

/** The posts of a channel, below the given header. */
export function ChannelPosts(props: Props) {
  const { channel, role, header, includeDraft, onShowDrafts, show, onShowAll, scroller } = props;
  const { t } = useTranslation();
  const isTeam = canEditPosts(role);
  const [commented, setCommented] = useState<ChannelPost>();
  const { query, posts } = useChannelPosts(channel.ID, includeDraft);
  const words = getPageWords(t, channel);
  const hasMore = show === "first" && (posts?.length ?? 0) > firstPosts;
  return (
    <>
      <PagedList
        query={query}
        items={show === "none" ? [] : show === "first" ? posts?.slice(0, firstPosts) : posts}
        renderItem={(post, place) => (
          <>
            <ChannelPostCard post={post} role={role} words={words} onComments={setCommented} />
            {hasMore && onShowAll && place === firstPosts - 1 ? (
              <Button kind="quiet" title={t("portal.channelPage.post.showAll")} onPress={onShowAll} />
            ) : null}
          </>
        )}
        gap={14}
        header={header}
        loading={show === "none" ? nothing : <PostSkeletons />}
        empty={
          show === "none" ? (
            nothing
          ) : (
            <Empty
              icon={NotebookPen}
              title={t("portal.channelDetailsSadhu.emptyPosts.title")}
              body={isTeam ? t("portal.channelDetailsSadhu.emptyPosts.subtitle") : undefined}
            >
              {isTeam && (!includeDraft || query.isPlaceholderData) ? (
                <Button
                  kind="secondary"
                  title={t("portal.channelPage.drafts.show")}
                  onPress={onShowDrafts}
                  busy={includeDraft}
                />
              ) : null}
            </Empty>
          )
        }
        scroller={scroller}
      />
      <CommentsSheet post={commented} words={words} onClose={() => setCommented(undefined)} />
    </>
  );
}

function useChannelPosts(channelId: number, includeDraft: boolean) {
  const userId = useUserId();
  const cache = useQueryClient();
  const query = useRead({
    queryKey: [...channelsKeys.posts(userId, channelId), { includeDraft }],
    queryFn: () => channelService.listPosts(channelId, { page: 1, limit: 100, includeDraft }),
    placeholderData: keepPreviousData,
    staleTime: 0, // the notification of a new post leads here
  });
  const refetch = () =>
    cache.refetchQueries({ queryKey: channelsKeys.channel(userId, channelId), type: "active" });
  return { query: { ...query, refetch }, posts: query.data?.posts };
}
