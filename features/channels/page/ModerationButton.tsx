import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { ActivityIndicator, StyleSheet } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

/** Publishes an unpublished post, and pins or unpins a published one. */
export function ModerationButton({ post: { ID, channelId, isPinned, status } }: { post: ChannelPost }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  const cache = useQueryClient();
  const action = status !== "published" ? "publish" : isPinned ? "unpin" : "pin";
  const readPosts = () => cache.invalidateQueries({ queryKey: channelsKeys.posts(userId, channelId) });
  const moderate = useAction(
    async () => {
      await actions[action](channelId, ID);
      // Stays busy until the reload, or the button would offer the same action again.
      await readPosts();
    },
    {
      invalidates: [channelsKeys.feed(userId)],
      onFailure: (error) => {
        showFailure(error, `portal.channelPage.alerts.${action === "publish" ? "publish" : "pin"}Failed`);
        void readPosts(); // The request may have succeeded although its answer was lost.
      },
    },
  );
  const title = t(`portal.channelPage.post.${action}`);
  return (
    <Touchable
      label={title}
      onPress={moderate.run}
      busy={moderate.isRunning}
      style={[styles.button, { borderColor: colors.border }]}
    >
      {moderate.isRunning ? (
        <ActivityIndicator size="small" color={colors.accent} />
      ) : (
        <Text kind="label" lines={1}>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

const actions = {
  publish: channelService.publishPost,
  pin: channelService.pinPost,
  unpin: channelService.unpinPost,
};

const styles = StyleSheet.create({
  button: {
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
  },
});
