/*
 * Holds the text being written and the comments sent from the open sheet. Sending clears the
 * field, raises the count and shows a placeholder before the request starts; success swaps the
 * placeholder for the stored record, and failure undoes all three steps. The text lives in the
 * draft store under a place made of user and post, outside this component, while the sent list is
 * local state and ends with the sheet.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";
import { changeDraft, getComposer, useDraft } from "core/talk/drafts";
import { showProblem } from "core/ui/showProblem";
import { useState } from "react";
import type { ChannelComment, ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { useCommentCount } from "../posts/postCounts";
import type { PostWords } from "../posts/postWords";

/**
 * Sends comments optimistically. If a request fails, the text returns to the field, even if the sheet was closed
 * meanwhile.
 */
export function useCommentWriting(post: ChannelPost, words: PostWords["comments"]) {
  const { t } = useTranslation();
  const { user } = useUser();
  const place = { userId: user?.ID, place: `post:${post.ID}` };
  const text = useDraft(place);
  const [sent, setSent] = useState<ChannelComment[]>([]);
  const [, countComment] = useCommentCount(post);

  const send = useAction(
    async () => {
      // Blank text ends the action here, before the draft, the count or the list is touched.
      const body = text.trim();
      if (!body) return;
      const own = createPlaceholder(body, user);
      changeDraft(place, "");
      // Keeps the function that undoes this one increase, for use in the catch block.
      const takeBack = countComment();
      setSent((now) => [own, ...now]);
      try {
        const stored = await channelService.addComment(post.channelId, post.ID, body);
        // The placeholder is found by object identity, so other comments sent meanwhile stay as
        // they are.
        setSent((now) => now.map((comment) => (comment === own ? stored : comment)));
      } catch (error) {
        takeBack();
        setSent((now) => now.filter((comment) => comment !== own));
        // Text typed during the request is kept below the failed one: "Hi" failing while "Bye" is
        // in the field gives "Hi" and "Bye" on two lines. An empty field adds no blank line.
        changeDraft(place, [body, getComposer(place).text].filter(Boolean).join("\n"));
        // Thrown again so that the action counts as failed and onFailure can report it.
        throw error;
      }
    },
    {
      // The sheet may have been closed and reopened meanwhile.
      invalidates: [channelsKeys.comments(user?.ID, post.ID)],
      onFailure: (error) => void showProblem(failureText(error, t, words.sendFailed)),
    },
  );
  return { text, setText: (text: string) => changeDraft(place, text), sent, send };
}

export type CommentWriting = ReturnType<typeof useCommentWriting>;

/** Placeholder until the server's record arrives. Its id is negative, so it can't clash with a real one. */
function createPlaceholder(body: string, user: User | null | undefined): ChannelComment {
  // Without a loaded user the placeholder gets ID 0 and empty names.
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
