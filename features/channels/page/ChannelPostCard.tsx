import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { ChannelPost, ChannelRole } from "../channelRecords";
import { canModeratePosts } from "../channelRights";
import { CallToAction } from "../posts/CallToAction";
import { getChannelPostCtaLabel } from "../posts/callToAction";
import { PinnedTag } from "../posts/PinnedTag";
import { PostCard } from "../posts/PostCard";
import { PostMenuButton } from "../posts/PostMenuButton";
import type { PostWords } from "../posts/postWords";
import { ModerationButton } from "./ModerationButton";

interface Props {
  post: ChannelPost;
  role?: ChannelRole;
  words: PostWords;
  onComments: (post: ChannelPost) => void;
}

/** A full post on its channel's page, with its status and the team's actions. */
export function ChannelPostCard({ post, role, words, onComments }: Props) {
  const { t } = useTranslation();
  const canModerate = canModeratePosts(role);
  const hasFoot = canModerate || getChannelPostCtaLabel(post, t) !== undefined;
  return (
    <PostCard
      post={post}
      words={words}
      onComments={onComments}
      head={<Head post={post} words={words} />}
      foot={
        hasFoot ? (
          <>
            <CallToAction post={post} />
            <View style={styles.fill} />
            {canModerate ? <ModerationButton post={post} /> : null}
          </>
        ) : null
      }
    />
  );
}

function Head({ post, words }: Pick<Props, "post" | "words">) {
  const { find } = useTranslation();
  const format = useFormat();
  const { authorId, status, isPinned, publishedAt, scheduledAt, CreatedAt } = post;
  const isOwn = useUserId() === authorId;
  return (
    <>
      <View style={styles.state}>
        {isPinned ? <PinnedTag title={words.pinned} /> : null}
        <Text kind="caption" tone="secondary" lines={1} style={styles.status}>
          {find(`portal.channelPage.post.status.${status}`) || status}
        </Text>
      </View>
      <Text kind="caption" tone="secondary">
        {format.dayAndTime(publishedAt || scheduledAt || CreatedAt)}
      </Text>
      {isOwn ? <PostMenuButton post={post} words={words.menu} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  state: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  status: { textTransform: "uppercase", letterSpacing: 0.6, fontSize: 11 },
});
