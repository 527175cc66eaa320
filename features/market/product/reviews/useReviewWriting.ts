/*
 * Leads the user through two dialogs, rating then comment, and sends the result. Leaving either
 * dialog ends the flow without sending. The comment draft lives outside the flow, so the next
 * attempt starts with it.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { marketKeys } from "../../marketQueries";
import { marketService } from "../../marketService";
import { readRating } from "./readRating";

/** Asks for a rating, then for a comment, and sends both. */
export function useReviewWriting(productId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Keeps the comment after a failure or a cancelled dialog.
  const [unsent, setUnsent] = useState("");
  // A new review affects the product's figures as well as the list, so both cached reads are
  // invalidated.
  const send = useAction(
    (rating: number, comment: string) => marketService.addProductReview(productId, { rating, comment }),
    {
      invalidates: [marketKeys.product(userId, productId), marketKeys.reviews(userId, productId)],
      // The draft is cleared only here, which is what keeps it after a failure.
      onSuccess: () => {
        setUnsent("");
        void dialog.alert({ title: t("common.success"), message: t("market.review.done") });
      },
      onFailure: (error) => showFailure(error, "market.review.failed"),
    },
  );
  const write = async () => {
    const stars = await dialog.ask({
      title: t("market.addReview"),
      message: t("market.review.rating"),
      value: "5",
      yes: t("market.review.next"),
    });
    // Only undefined stops the flow. An emptied field goes on and counts as 5.
    if (stars === undefined) return;
    const rating = readRating(stars);
    // Valid ratings start at 1, so this test catches undefined and nothing else.
    if (!rating) {
      void dialog.alert({ title: t("market.review.invalidRating"), message: t("market.review.enterRating") });
      return;
    }
    const comment = await dialog.ask({
      title: t("market.review.comment"),
      message: t("market.review.commentPrompt"),
      yes: t("market.review.submit"),
      skip: t("market.review.skip"),
      value: unsent,
      onType: setUnsent,
      multiline: true,
    });
    // An empty comment is still sent with its rating.
    if (comment !== undefined) await send.run(rating, comment);
  };
  return { write, isSending: send.isRunning };
}
