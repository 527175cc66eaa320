/*
 * Shows a post's menu button, which asks for confirmation and then opens the composer. Whether the
 * author may still edit decides both the question's message and what follows a confirmation: the
 * composer, or an alert that editing is closed. The texts come in as words, so the feed and the
 * channel's page can phrase them differently.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MoreVertical from "lucide-react-native/icons/ellipsis-vertical";
import { StyleSheet } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { isAuthorEditAllowed } from "./isAuthorEditAllowed";
import type { PostWords } from "./postWords";

interface Props {
  post: ChannelPost;
  words: PostWords["menu"];
}

/** Menu for editing or deleting one's own post. */
export function PostMenuButton({ post, words }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const openPostMenu = async () => {
    // Evaluated on press and not on render, because a card can stay on screen while the time for
    // editing runs out.
    const isOpen = isAuthorEditAllowed(post, Date.now());
    const message = isOpen ? words.actions : words.closed;
    const question = { title: words.title, message, yes: t("common.edit"), no: t("common.cancel") };
    // Cancelling ends here, in both cases.
    if (!(await dialog.confirm(question))) return;
    const { channelId, ID: postId } = post;
    if (isOpen) open("ChannelPostComposer", { channelId, postId });
    else void dialog.alert({ title: words.unavailable, message: words.closedForAuthor });
  };
  return (
    <Touchable
      testID={`post-menu-${post.ID}`}
      label={words.actions}
      onPress={() => void openPostMenu()}
      style={styles.button}
    >
      <MoreVertical size={20} color={colors.textSecondary} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { marginRight: -12, alignItems: "center", justifyContent: "center" },
});
