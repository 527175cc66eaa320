/*
 * Lets a participant rate an opportunity, comment on it and answer the trust questions.
 * useRecordForm fills the values from the opportunity query, the inputs pass partial changes back
 * to it, and its save action submits the result. The questions come from trustSigns, which the
 * summaries of feedback use as well, so their order and wording agree.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { connectKeys, opportunityQuery } from "../connectQueries";
import { connectService } from "../connectService";
import { trustSigns, writeFeedback } from "./trustSigns";

/**
 * Starting values for a viewer without feedback: the top rating and a yes to each question.
 */
const praise = { rating: 5, comment: "", feltSafe: true, newcomerFriendly: true, wouldReturn: true };

export function FeedbackForm({ opportunityId }: { opportunityId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const {
    values: feedback,
    change,
    save,
    query,
  } = useRecordForm({
    ...opportunityQuery(userId, opportunityId),
    // Feedback given earlier is loaded for editing. The defaults apply only if there is none, and
    // are not merged into an existing record.
    fill: ({ viewerFeedback }) => viewerFeedback ?? praise,
    write: writeFeedback,
    // True in the same case in which fill uses the defaults, that is, before the viewer has given
    // feedback.
    isDue: ({ viewerFeedback }) => !viewerFeedback,
    save: (feedback) => connectService.submitFeedback(opportunityId, feedback),
    invalidates: [connectKeys.all(userId)],
    // The alert's promise is dropped on purpose with void, since nothing here waits for it to be
    // dismissed.
    onSaved: () =>
      void dialog.alert({
        title: t("portal.connect.feedback.successTitle"),
        message: t("portal.connect.feedback.successBody"),
      }),
    onFailure: (error) =>
      showFailure(error, "portal.connect.feedback.errorBody", "portal.connect.feedback.errorTitle"),
  });
  // There are no values until the form is filled, and the inputs below read them without checks.
  // Until then the state of the query is shown instead.
  if (!feedback) return <PartState query={query} />;
  // Each switch changes one flag by its computed name: turning off the first calls change({
  // feltSafe: false }), which also brings up the hint below the switches.
  return (
    <>
      <Rating value={feedback.rating} onChange={(rating) => change({ rating })} />
      <Field
        value={feedback.comment}
        onChange={(comment) => change({ comment })}
        placeholder={t("portal.connect.feedback.placeholder")}
        multiline
        maxLength={2000}
      />
      <View>
        {trustSigns.map(({ flag, text }) => (
          <SwitchRow
            key={flag}
            title={t(text)}
            value={feedback[flag]}
            onChange={(isOn) => change({ [flag]: isOn })}
          />
        ))}
      </View>
      {feedback.feltSafe ? null : <Text tone="secondary">{t("portal.connect.feedback.unsafeHint")}</Text>}
      <Button
        title={t(save.isRunning ? "portal.connect.feedback.submitting" : "portal.connect.feedback.submit")}
        onPress={save.run}
        busy={save.isRunning}
      />
    </>
  );
}

/**
 * Five round marks that act as one radio group, so that screen readers announce a single choice.
 * It keeps no state: a press reports the number, and the mark changes once the new value comes
 * back.
 */
function Rating({ value, onChange }: { value: number; onChange: (rating: number) => void }) {
  const { t } = useTranslation();
  const { colors, onAccent, inks } = useTheme();
  return (
    <View role="radiogroup" aria-label={t("portal.connect.feedback.rating")} style={styles.rating}>
      {[1, 2, 3, 4, 5].map((rating) => {
        // Marks the exact number and not those below it: with 4, only the fourth is filled.
        const isChosen = rating === value;
        return (
          <Touchable
            key={rating}
            role="radio"
            label={t("calls.feedback.stars", { stars: rating })}
            selected={isChosen}
            onPress={() => onChange(rating)}
            style={[
              styles.mark,
              {
                backgroundColor: isChosen ? colors.accent : colors.surface,
                borderColor: isChosen ? colors.accent : colors.border,
              },
            ]}
          >
            <Text kind="strong" style={{ color: isChosen ? onAccent : inks.secondary }}>
              {rating}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rating: { flexDirection: "row", gap: 10 },
  mark: {
    width: 46,
    height: 46,
    borderRadius: 23,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
