/*
 * Draws the row of a post's reactions, comments, shares and views, each as an icon with its count.
 * Reactions and shares run through the two hooks below, which combine the post's counts with local
 * changes under a key with the post's ID. Comment and view counts come from postCounts. Pressing
 * comments only calls onComments and leaves the rest to the caller. Failures to react or share are
 * logged, not shown.
 */
import { share } from "core/files/shareAndSave";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useInstantCount, useInstantValue } from "core/query/useInstantValue";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Eye from "lucide-react-native/icons/eye";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Share2 from "lucide-react-native/icons/share-2";
import Smile from "lucide-react-native/icons/smile";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { useCommentCount, useViewCount } from "./postCounts";
import type { PostWords } from "./postWords";

interface Props {
  post: ChannelPost;
  words: PostWords;
  onComments: (post: ChannelPost) => void;
}

/** Reactions, comments, shares and views of a post, with their counts. */
export function PostActions({ post, words, onComments }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const [reaction, toggleReaction] = useReaction(post);
  const [shares, sharePost] = useSharing(post, words);
  const [comments] = useCommentCount(post);
  const [views] = useViewCount(post);
  return (
    <View style={[styles.row, { borderColor: colors.border }]}>
      <Action
        icon={Smile}
        sign={reaction.emoji || heart}
        label={t("portal.channelPost.like")}
        count={reaction.count}
        isChosen={reaction.emoji !== ""}
        onPress={toggleReaction}
      />
      <Action
        icon={MessageCircle}
        label={words.comments.title}
        count={comments}
        onPress={() => onComments(post)}
      />
      <Action icon={Share2} label={t("portal.channelPost.share")} count={shares} onPress={sharePost} />
      <Action icon={Eye} label={t("portal.channelPost.views")} count={views} />
    </View>
  );
}

/**
 * The second code, U+FE0F, asks for the colored emoji form of the heart. The same text is the sign
 * shown before the user has reacted and the emoji sent on reacting.
 */
const heart = "\u2764\uFE0F";

/** Toggles the user's reaction. One with another emoji, set on another device, is removed too. */
function useReaction({ ID, channelId, myReaction, reactions, askedAt }: ChannelPost) {
  // An empty emoji means that the user has no reaction. The count includes the user's own one,
  // which is why toggling changes both together.
  const known = { emoji: myReaction, count: reactions };
  // Sends the wanted state, not a toggle: an emoji sets the reaction and an empty one removes it.
  const send = ({ emoji }: typeof known) =>
    emoji ? channelService.setReaction(channelId, ID, emoji) : channelService.removeReaction(channelId, ID);
  const [reaction, change] = useInstantValue(`reaction ${ID}`, known, askedAt, send);
  const toggle = () => {
    // With 12 reactions and none by the user, a press gives 13 and a heart, and the next press
    // gives 12 and an empty emoji. The lower bound keeps the count from becoming -1 if the known
    // count is 0 despite the user's reaction.
    const next = reaction.emoji
      ? { emoji: "", count: Math.max(0, reaction.count - 1) }
      : { emoji: heart, count: reaction.count + 1 };
    change(next).catch((error) => log.failure("Failed to react to a post:", error));
  };
  return [reaction, toggle] as const;
}

/** Counts a share when the share sheet closes: phones don't report whether anything was sent. */
function useSharing(post: ChannelPost, words: PostWords) {
  const [shares, addShare] = useInstantCount(`shares ${post.ID}`, post.shares, post.askedAt);
  const sharePost = () => {
    // The order matters: the share is reported only after the share call resolves, and the shown
    // count changes only after the report succeeds. If either step fails, addShare doesn't run.
    share({ message: words.share(post) })
      .then(() => channelService.trackShare(post.channelId, post.ID))
      .then(addShare)
      .catch((error) => log.failure("Failed to share a post:", error));
  };
  return [shares, sharePost] as const;
}

interface ActionProps {
  icon: LucideIcon;
  /**
   * Emoji beside the icon, faint until isChosen is set.
   */
  sign?: string;
  label: string;
  count: number;
  isChosen?: boolean;
  /**
   * Without it, the action only displays its count, as for views.
   */
  onPress?: () => void;
}

function Action({ icon: Icon, sign, label, count, isChosen, onPress }: ActionProps) {
  const format = useFormat();
  const { colors } = useTheme();
  // Joins label and count into one accessible name, such as "Views, 12", since the icon and bare
  // number alone don't tell what is counted.
  const name = `${label}, ${format.number(count)}`;
  const content = (
    <>
      <Icon size={18} color={isChosen ? colors.accent : colors.textSecondary} />
      {sign ? (
        <Text style={[styles.sign, { color: colors.danger }, !isChosen && styles.faint]}>{sign}</Text>
      ) : null}
      <Text kind="label" tone={isChosen ? "primary" : "secondary"}>
        {format.number(count)}
      </Text>
    </>
  );
  // A plain View with the image role carries the name here, so that a mere count isn't presented
  // as a button.
  if (!onPress)
    return (
      <View role="img" aria-label={name} style={styles.action}>
        {content}
      </View>
    );
  return (
    <Touchable label={name} selected={isChosen} onPress={onPress} style={styles.action}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    justifyContent: "space-between",
    borderTopWidth: StyleSheet.hairlineWidth,
    marginBottom: -10,
    paddingTop: 2,
  },
  action: { minHeight: 44, flexDirection: "row", alignItems: "center", gap: 6 },
  sign: { fontSize: 15, lineHeight: 20 },
  faint: { opacity: 0.55 },
});
