/*
 * Lists the reviews of a stay and lets everyone but its host write one. The component owns both
 * the draft and whether the sheet is open, and passes them to `StayReviewSheet`. Because the draft
 * lives here and not in the sheet, closing and reopening brings the text back, and leaving the
 * page can take an unsent text into account.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Pencil from "lucide-react-native/icons/pencil";
import { useState } from "react";
import { ReviewAuthor } from "../reviews/ReviewAuthor";
import { useShelterReviews } from "../travelQueries";
import { emptyReview, StayReviewSheet } from "./StayReviewSheet";

interface Props {
  shelterId: number;
  /** Hosts can't review their own stay. */
  isOwn: boolean;
}

/** The latest reviews of a stay. */
export function StayReviews({ shelterId, isOwn }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const reviews = useShelterReviews(shelterId);
  const [isWriting, setWriting] = useState(false);
  // Kept while the sheet is closed.
  const [review, setReview] = useState(emptyReview);
  // Only the comment counts as unsaved. Changed stars alone don't, and neither does a comment of
  // nothing but spaces.
  useUnsavedChanges(review.comment.trim() !== "");
  // Undefined until the reviews have arrived and false for an empty list. Both select the
  // invitation to write the first review and pass the empty text to `ReadPart`.
  const hasReviews = reviews.data && reviews.data.reviews.length > 0;
  return (
    <>
      <ReadPart
        title={t("travel.reviews.reviews")}
        end={
          isOwn ? null : (
            <Chip
              icon={Pencil}
              title={t(hasReviews ? "travel.stay.writeReview" : "travel.stay.writeFirst")}
              onPress={() => setWriting(true)}
            />
          )
        }
        query={reviews}
        empty={hasReviews ? undefined : t("travel.reviews.noReviewsYet")}
      >
        {reviews.data?.reviews.map(({ id, author, rating, comment }) => (
          <Card key={id}>
            <ReviewAuthor
              author={author}
              fallbackName={t("travel.stay.user")}
              rating={rating}
              tint={colors.warning}
            />
            {comment ? <Text selectable>{comment}</Text> : null}
          </Card>
        ))}
      </ReadPart>
      {isWriting ? (
        <StayReviewSheet
          shelterId={shelterId}
          review={review}
          onChange={setReview}
          onClose={() => setWriting(false)}
        />
      ) : null}
    </>
  );
}
