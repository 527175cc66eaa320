/*
 * Collects a review of a trip: an overall rating, separate ones for organiser and route, a comment
 * and a yes or no to recommending it. The answers sit in one state object that the controls update
 * through change. useReviewSending receives the comment and the request, and returns the form for
 * the text field, the submit function and the running flag that locks the sheet's button.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { FormField } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import ThumbsDown from "lucide-react-native/icons/thumbs-down";
import ThumbsUp from "lucide-react-native/icons/thumbs-up";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { RatingStars } from "../RatingStars";
import { travelKeys } from "../travelQueries";
import { yatraService } from "../yatraService";
import { orange } from "./looks";
import { useReviewSending } from "./useReviewSending";

/**
 * Gradients for the recommendation buttons. Just the chosen one gets its gradient, green for yes
 * and red for no, so the colour shows the current answer.
 */
const green = ["#34C759", "#4CD471"] as const;
const red = ["#FF5A50", "#FF7A70"] as const;

/** Form for a participant's review of a finished trip. */
export function ReviewSheet({ yatraId, onClose }: { yatraId: number; onClose: () => void }) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Starts with full marks and a recommendation, so submitting at once sends 5, 5, 5 and yes. The
  // object goes to createYatraReview as it is, so its field names are part of the request.
  const [review, setReview] = useState({
    overallRating: 5,
    organizerRating: 5,
    routeRating: 5,
    comment: "",
    recommendation: true,
  });
  // Merges into the latest state, not the one last rendered. Two changes before the next render,
  // such as a rating and then a comment, are therefore both kept.
  const change = (changes: Partial<typeof review>) => setReview((now) => ({ ...now, ...changes }));
  const sending = useReviewSending({
    comment: review.comment,
    // Copies the comment back into review, which is what send passes on and what the unsaved check
    // looks at. Without this, both would work with an outdated text.
    onComment: (comment) => change({ comment }),
    // The organiser's id isn't known here, so the short "organizerStats" key below stands for the
    // figures of every organiser. A new rating can change their averages.
    send: () => yatraService.createYatraReview(yatraId, review),
    invalidates: [travelKeys.yatra(userId, yatraId), ["organizerStats"]],
    onSent: onClose,
  });
  // Just the comment counts as unsaved work: changed stars or a changed recommendation don't, and
  // neither does a comment made of spaces.
  return (
    <Sheet
      title={t("travel.reviews.rateTrip")}
      onClose={onClose}
      isUnsaved={review.comment.trim() !== ""}
      isSending={sending.isRunning}
      footer={
        <Button
          gradient={orange}
          title={t(sending.isRunning ? "travel.reviews.submitting" : "travel.reviews.publish")}
          onPress={sending.submit}
          busy={sending.isRunning}
        />
      }
    >
      <View style={styles.overall}>
        <Text kind="strong">{t("travel.reviews.overallRating")}</Text>
        <RatingStars
          label={t("travel.reviews.overallRating")}
          size={32}
          value={review.overallRating}
          onChange={(overallRating) => change({ overallRating })}
        />
      </View>
      {(
        [
          ["organizerRating", "travel.reviews.organizer"],
          ["routeRating", "travel.reviews.route"],
        ] as const
      ).map(([name, text]) => (
        <View key={name} style={styles.part}>
          <Text kind="label" style={styles.name}>
            {t(text)}
          </Text>
          <RatingStars
            label={t(text)}
            size={20}
            value={review[name]}
            onChange={(rating) => change({ [name]: rating })}
          />
        </View>
      ))}
      <FormField
        form={sending.form}
        name="comment"
        placeholder={t("travel.reviews.experiencePlaceholder")}
        multiline
        maxLength={2000}
      />
      <Text kind="strong">{t("travel.reviews.wouldRecommend")}</Text>
      <ButtonRow>
        <Button
          kind="secondary"
          gradient={review.recommendation ? green : undefined}
          icon={ThumbsUp}
          title={t("travel.reviews.yes")}
          onPress={() => change({ recommendation: true })}
        />
        <Button
          kind="secondary"
          gradient={review.recommendation ? undefined : red}
          icon={ThumbsDown}
          title={t("travel.reviews.no")}
          onPress={() => change({ recommendation: false })}
        />
      </ButtonRow>
    </Sheet>
  );
}

/**
 * The label grows to push the stars to the end of the row. If a long label leaves too little room,
 * the stars wrap onto a line of their own.
 */
const styles = StyleSheet.create({
  overall: { alignItems: "center", gap: 4 },
  part: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  name: { flexGrow: 1 },
});
