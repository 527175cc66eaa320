import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";
import { dialog } from "core/ui/dialog";
import { useState } from "react";
import type { ChannelComment, ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { useCommentCount } from "../posts/postCounts";
import type { PostWords } from "../posts/postWords";

/** A comment shows as soon as it is sent. If the server refuses it, its words are in the field again. */
export function useCommentWriting(post: ChannelPost, words: PostWords["comments"]) {
  const { t } = useTranslation();
  const { user } = useUser();
  const [text, setText] = useState("");
  const [sent, setSent] = useState<ChannelComment[]>([]);
  const [count, changeCount] = useCommentCount(post);

  const send = useAction(
    async () => {
      const body = text.trim();
      if (!body) return;
      const own = sketchComment(body, user);
      setText("");
      setSent([own, ...sent]);
      try {
        await changeCount(count + 1, async () => {
          const stored = await channelService.addComment(post.channelId, post.ID, body);
          setSent([stored, ...sent]);
        });
      } catch (error) {
        setSent(sent);
        setText(text);
        throw error;
      }
    },
    {
      onFailure: (error) =>
        void dialog.alert({ title: t("common.error"), message: failureText(error, t, words.sendFailed) }),
    },
  );
  return { text, setText, sent, send };
}

export type CommentWriting = ReturnType<typeof useCommentWriting>;

/** As it will look. No comment on the server has an id below 0. */
function sketchComment(body: string, user: User | null | undefined): ChannelComment {
  const { ID = 0, spiritualName = "", karmicName = "", avatarUrl = "" } = user ?? {};
  const now = Date.now();
  return {
    ID: -now,
    userId: ID,
    body,
    CreatedAt: new Date(now).toISOString(),
    user: { id: ID, spiritualName, karmicName, avatarUrl },
  };
}
