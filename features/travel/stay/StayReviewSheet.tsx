/*
 * Form in a sheet where a guest rates a stay and writes a comment. The draft belongs to the
 * parent: stars and text both report a whole new review through `onChange`, and the new value
 * comes back as a prop. `useReviewSending` checks the comment and sends, after which the draft is
 * reset and the sheet closes.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { FormField } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { useTheme } from "core/ui/useTheme";
import { View } from "react-native";
import { RatingStars } from "../RatingStars";
import { useReviewSending } from "../reviews/useReviewSending";
import { travelKeys } from "../travelQueries";
import { yatraService } from "../yatraService";

/**
 * Serves as the starting draft, as the value after sending and, through `typeof`, as the type of a
 * draft. The stars start at 5, so a guest who doesn't touch them sends 5.
 */
export const emptyReview = { rating: 5, comment: "" };

interface Props {
  shelterId: number;
  review: typeof emptyReview;
  onChange: (review: typeof emptyReview) => void;
  onClose: () => void;
}

/** Form for a guest's review of a stay. */
export function StayReviewSheet({ shelterId, review, onChange, onClose }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  const { rating, comment } = review;
  // The form asks for a single rating, which is sent for each aspect too.
  const parts = {
    cleanlinessRating: rating,
    locationRating: rating,
    valueRating: rating,
    hospitalityRating: rating,
  };
  // Sending invalidates the user's stays key, under which the stay form keeps its data too. A
  // rating of 4 goes out as 4 in all five fields.
  const sending = useReviewSending({
    comment,
    // The spread keeps the chosen rating, because `onChange` replaces the whole draft.
    onComment: (comment) => onChange({ ...review, comment }),
    // The comment is trimmed only for sending, so typing a space at the end doesn't change the
    // text in the field.
    send: () => yatraService.createReview(shelterId, { rating, comment: comment.trim(), ...parts }),
    invalidates: [travelKeys.shelters(userId)],
    whileOpen: true,
    // The draft outlives the sheet, so closing alone would bring the sent text back at the next
    // opening. Resetting it also ends the parent's unsaved state, which depends on the comment.
    onSent: () => {
      onChange(emptyReview);
      onClose();
    },
  });
  return (
    <Sheet
      title={t("travel.stay.writeReview")}
      onClose={onClose}
      // The text is kept when the sheet closes, so it only counts as unsaved while it is being sent.
      isUnsaved={sending.isRunning}
      isSending={sending.isRunning}
      footer={
        <Button
          title={t(sending.isRunning ? "travel.reviews.submitting" : "travel.stay.publish")}
          onPress={sending.submit}
          busy={sending.isRunning}
        />
      }
    >
      <View style={{ alignItems: "center" }}>
        <RatingStars
          label={t("travel.stay.rating")}
          size={32}
          tints={[colors.warning, colors.border]}
          value={rating}
          onChange={(rating) => onChange({ ...review, rating })}
        />
      </View>
      <FormField
        form={sending.form}
        name="comment"
        placeholder={t("travel.reviews.experiencePlaceholder")}
        multiline
        maxLength={2000}
      />
    </Sheet>
  );
}
