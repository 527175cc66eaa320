import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { Pressable } from "core/ui/Pressable";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useLargeFont } from "core/ui/useLargeFont";
import { useTheme } from "core/ui/useTheme";
import Radio from "lucide-react-native/icons/radio";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { FollowButton } from "../FollowButton";
import { CallToAction } from "../posts/CallToAction";
import { PinnedTag } from "../posts/PinnedTag";
import { PostCard } from "../posts/PostCard";
import { PostMenuButton } from "../posts/PostMenuButton";
import { useViewCount } from "../posts/postCounts";
import type { PostWords } from "../posts/postWords";
import { useFollowing } from "../useFollowing";

interface Props {
  post: ChannelPost;
  words: PostWords;
  /** Ids of posts already counted as viewed during this visit. */
  viewed: Set<number>;
  onComments: (post: ChannelPost) => void;
}

/** A post in the feed. A tap opens its channel. */
export function FeedPostCard({ post, words, viewed, onComments }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const isLarge = useLargeFont();
  const userId = useUserId();
  const openChannel = useOpening(post, viewed);
  const { channelId, authorId, channel, isPinned, publishedAt, CreatedAt } = post;
  const following = useFollowing(
    channelId,
    channel ?? { isPublic: true, isFollowing: false, followersCount: 0 },
    post.askedAt,
  );
  const isOwn = authorId === userId;
  const name = words.channel(post);
  return (
    // Touch only: screen readers and keyboards use the channel's name.
    <Pressable accessible={false} focusable={false} onPress={openChannel}>
      <PostCard
        post={post}
        words={words}
        lines={4}
        onComments={onComments}
        head={
          <>
            <Touchable onPress={openChannel} style={[styles.channel, isLarge && styles.whole]}>
              <View style={[styles.disc, { backgroundColor: colors.accentSoft }]}>
                <Radio size={17} color={colors.accent} />
              </View>
              <Text kind="strong" lines={2} style={styles.fill}>
                {name}
              </Text>
            </Touchable>
            {isOwn ? null : (
              <FollowButton
                name={name}
                isFollowing={following.isFollowing}
                onPress={following.toggleFollow}
                isFilled
              />
            )}
            {isPinned ? <PinnedTag title={words.pinned} /> : null}
            {isOwn ? <PostMenuButton post={post} words={words.menu} /> : null}
          </>
        }
        detail={
          isOwn ? null : (
            <Text kind="caption" tone="secondary" onPress={following.loadFollowStatus}>
              {t("portal.channelsHub.followers", { count: following.followersCount })}
            </Text>
          )
        }
        foot={
          <>
            <Text kind="caption" tone="secondary" style={styles.fill}>
              {format.dayAndTime(publishedAt || CreatedAt)}
            </Text>
            <CallToAction post={post} />
          </>
        }
      />
    </Pressable>
  );
}

function useOpening(post: ChannelPost, viewed: Set<number>) {
  const { ID, channelId } = post;
  const [, addView] = useViewCount(post);
  const report = () =>
    channelService
      .trackView(channelId, ID)
      .then(addView)
      .catch((error) => {
        viewed.delete(ID);
        log.failure("Failed to count a view:", error);
      });
  return () => {
    if (!viewed.has(ID)) {
      viewed.add(ID);
      void report();
    }
    open("ChannelDetails", { channelId });
  };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  channel: { flex: 1, flexDirection: "row", alignItems: "center", gap: 9 },
  whole: { flexBasis: "100%" },
  disc: { width: 34, height: 34, borderRadius: 17, alignItems: "center", justifyContent: "center" },
});
