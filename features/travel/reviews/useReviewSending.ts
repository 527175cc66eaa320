/*
 * Shared logic behind the review forms: it binds the comment field, checks it and runs the
 * caller's `send`. The caller keeps the comment text and gets every change through `onComment`, so
 * the hook holds no draft of its own.
 */
import { useTranslation } from "core/language/useTranslation";
import { type ActionOptions, useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";

/**
 * Both picked options go to `useAction` unchanged through the rest spread.
 */
interface Options extends Pick<ActionOptions, "invalidates" | "whileOpen"> {
  comment: string;
  onComment: (comment: string) => void;
  send: () => Promise<unknown>;
  onSent: () => void;
}

/** Sends the review of a trip or a stay. The comment is required, because a rating alone says little. */
export function useReviewSending({ comment, onComment, send, onSent, ...options }: Options) {
  const { t } = useTranslation();
  const { check, formOf } = useFault<{ comment: string }>();
  const { run, isRunning } = useAction(send, {
    ...options,
    // `onSent` runs first, so a caller can close its sheet before the thanks appear. The dialog
    // isn't awaited, so the action doesn't wait for the user to dismiss it.
    onSuccess: () => {
      onSent();
      void dialog.alert({
        title: t("travel.reviews.thankYouTitle"),
        message: t("travel.reviews.reviewPublished"),
      });
    },
    onFailure: (error) => showFailure(error, "travel.reviews.submitFailed"),
  });
  const fault = { field: "comment", text: "travel.reviews.writeReviewMessage" } as const;
  return {
    form: formOf({ comment }, (changes) => onComment(changes.comment ?? ""), isRunning),
    // A comment of spaces or line breaks trims to an empty string and counts as missing.
    submit: () => check(comment.trim() ? undefined : fault, run),
    isRunning,
  };
}
