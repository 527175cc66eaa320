import { getTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { channelService, type PostRequest } from "../channelService";
import { channelsKeys } from "../channelsQueries";

/** What happens to a saved post. */
export type Outcome = "draft" | "publish" | "schedule";

const done = {
  draft: "portal.channelPostComposer.alerts.draftSaved",
  publish: "portal.channelPostComposer.alerts.postPublished",
  schedule: "portal.channelPostComposer.alerts.postScheduled",
} as const;

/** Saves a new post. */
export function usePostSaving(channelId: number) {
  const userId = useUserId();
  const close = useClose();
  // Set if a previous attempt created the post but failed to publish it.
  const [madeId, setMadeId] = useState<number>();

  const store = async (post: PostRequest) => {
    if (madeId) {
      await channelService.updatePost(channelId, madeId, post);
      return madeId;
    }
    const { ID } = await channelService.createPost(channelId, post);
    setMadeId(ID);
    return ID;
  };

  return useAction(
    async (post: PostRequest, outcome: Outcome, scheduledAt: string) => {
      const storedId = await store(post);
      if (outcome === "publish") await channelService.publishPost(channelId, storedId);
      if (outcome === "schedule") await channelService.schedulePost(channelId, storedId, scheduledAt);
      return done[outcome];
    },
    {
      invalidates: [channelsKeys.feed(userId), channelsKeys.posts(userId, channelId)],
      onSuccess: (text) => {
        const { t } = getTranslation();
        close();
        void dialog.alert({ title: t("common.done"), message: t(text) });
      },
      onFailure: (error) => showFailure(error, "portal.channelPostComposer.alerts.savePostFailed"),
    },
  );
}
