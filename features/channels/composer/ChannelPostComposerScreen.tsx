import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Empty, ReadState } from "core/ui/states";
import { ChannelScreen } from "../ChannelScreen";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import type { ChannelPostComposerParams } from "../routes";
import { Composer } from "./Composer";

/** Here the team writes a channel's news. */
export default function ChannelPostComposerScreen(params: ChannelPostComposerParams) {
  const { channelId, mode, postId, initialPost } = params;
  if (mode === "edit" && !initialPost) return <StoredPost channelId={channelId} postId={postId} />;
  return <Composer channelId={channelId} post={mode === "edit" ? initialPost : undefined} />;
}

function StoredPost({ channelId, postId }: ChannelPostComposerParams) {
  const { t } = useTranslation();
  const posts = useRead({
    queryKey: [...channelsKeys.posts(useUserId(), channelId), { includeDraft: true }],
    queryFn: () => channelService.listPosts(channelId, { page: 1, limit: 100, includeDraft: true }),
  });
  const post = posts.data?.posts.find(({ ID }) => ID === postId);
  if (post) return <Composer channelId={channelId} post={post} />;
  return (
    <ChannelScreen isAlwaysDark title={t("portal.channelPostComposer.header.editTitle")}>
      {posts.data ? (
        <Empty title={t("portal.channelPostComposer.alerts.postNotFound")} />
      ) : (
        <ReadState query={posts} failedText={t("portal.channelPostComposer.alerts.loadPostFailed")} />
      )}
    </ChannelScreen>
  );
}
