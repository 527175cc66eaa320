/*
 * Shows the reactions to a circle as buttons with counters. The hooks from `useReactions` supply
 * the counts and the requests, and `useCardActions` adds error messages and navigation to liking
 * and chatting. Commenting is left to the parent through `onComment`. The boost button appears
 * only while the circle is active.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useIfSeen } from "core/navigation/useIfSeen";
import { navigateToDirectChatByUserId } from "core/people/directChat";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Heart from "lucide-react-native/icons/heart";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Send from "lucide-react-native/icons/send";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { TimedCircle } from "../countdown";
import { BoostButton } from "./BoostButton";
import { useChats, useComments, useLike } from "./useReactions";

interface Props {
  circle: TimedCircle;
  boostPrice?: number;
  onComment: () => void;
}

/** Buttons to like, comment, chat and boost, with counters. */
export function CircleActions({ circle, boostPrice, onComment }: Props) {
  const { t } = useTranslation();
  // Authors can't comment on their own circle or open a chat with themselves, but the like button
  // stays enabled for them.
  const isOwn = useUserId() === circle.authorId;
  const likes = useLike(circle);
  const comments = useComments(circle);
  const chats = useChats(circle);
  const { like, chat } = useCardActions(circle, likes.toggle, chats.countOne);
  return (
    <View style={styles.row}>
      <Action
        icon={Heart}
        label={t("videoCircles.like")}
        count={likes.count}
        isChosen={likes.isLiked}
        onPress={like}
      />
      <Action
        icon={MessageCircle}
        label={t("videoCircles.comment")}
        count={comments.count}
        isOff={isOwn}
        onPress={onComment}
      />
      <Action
        icon={Send}
        label={t("videoCircles.chat")}
        count={chats.count}
        isBusy={chat.isRunning}
        isOff={isOwn}
        onPress={chat.run}
      />
      <View style={styles.fill} />
      {circle.status === "active" ? <BoostButton circleId={circle.id} price={boostPrice} /> : null}
    </View>
  );
}

/**
 * Wraps the bare requests in what the user gets to see. The two differ on purpose: a like may be
 * pressed again while its request is pending, whereas a chat shows a busy button until it has been
 * counted.
 */
function useCardActions(
  { authorId }: TimedCircle,
  toggleLike: () => Promise<void>,
  countChat: () => Promise<void>,
) {
  const { t } = useTranslation();
  const ifSeen = useIfSeen();
  const showError = () => showProblem(t("videoCircles.errorUpdateReaction"));
  // Runs only after the counting request has ended, when the user may already have moved on, so
  // the navigation goes through `ifSeen`.
  const openChat = () => ifSeen(() => navigateToDirectChatByUserId(authorId));
  // Not a `useAction`: a like can be removed while it is still being sent.
  const like = () =>
    void toggleLike().catch((error) => {
      // Logged in any case, while the message to the user depends on `ifSeen`.
      log.failure("Failed to like a circle:", error);
      ifSeen(showError);
    });
  // Counts first and opens the chat afterwards. After a failure, `openChat` waits for the promise
  // of the error message, so that the new screen doesn't appear on top of a message still being
  // read.
  const chat = useAction(countChat, {
    whileOpen: true,
    onSuccess: openChat,
    // The chat opens even if counting it fails.
    onFailure: () => void showError().then(openChat),
  });
  return { like, chat };
}

interface ActionProps {
  icon: LucideIcon;
  label: string;
  count: number;
  isChosen?: boolean;
  isBusy?: boolean;
  /**
   * Disables the button and dims it, whereas `isBusy` puts a spinner in place of the icon and
   * keeps the count visible.
   */
  isOff?: boolean;
  onPress: () => void;
}

/**
 * The count is part of the label as well as the visible text, so a screen reader gets both, for
 * example the label followed by ", 12".
 */
function Action({ icon: Icon, label, count, isChosen, isBusy, isOff, onPress }: ActionProps) {
  const format = useFormat();
  const { colors, inks } = useTheme();
  // A chosen button is red in outline, filling and number. Otherwise the icon isn't filled, and
  // its colour and the number's come from two different sets of the theme.
  const ink = isChosen ? red : colors.textSecondary;
  return (
    <Touchable
      label={`${label}, ${format.number(count)}`}
      selected={isChosen}
      busy={isBusy}
      disabled={isOff}
      onPress={onPress}
      style={[styles.action, isOff && styles.off]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <Icon size={21} color={ink} fill={isChosen ? red : "none"} />
      )}
      <Text kind="label" style={{ color: isChosen ? red : inks.secondary }}>
        {format.number(count)}
      </Text>
    </Touchable>
  );
}

/**
 * Doesn't change with the theme. It can stand below `Action`, because the component runs only
 * after the whole module has been evaluated.
 */
const red = "#EF4444";

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 2, paddingHorizontal: 8, paddingVertical: 6 },
  fill: { flex: 1 },
  action: { minWidth: 44, flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 8 },
  off: { opacity: 0.6 },
});
