/*
 * Collects a rating from one to five stars, with optional reasons and a comment, and sends it
 * together with facts about the call and the device. The answers live in the state of the step and
 * are read when the user presses the main button. Whether sending succeeds or fails, `onDone`
 * reports the outcome and the parent moves on, so a lost rating never holds the user up. Skipping
 * calls `onClose` instead and ends the whole card.
 */
import { useTranslation } from "core/language/useTranslation";
import { getNetworkRuntimeSnapshot } from "core/network/networkHealth";
import { useAction } from "core/query/useAction";
import { Chip } from "core/ui/Chip";
import { DialogCard } from "core/ui/DialogCard";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { appVersion, deviceModel } from "platform/device";
import { useState } from "react";
import { Platform, ScrollView, StyleSheet, View } from "react-native";
import type { FinishedCall } from "./CallFeedbackCard";
import { callFeedbackService } from "./callFeedbackService";
import { FeedbackButtons } from "./FeedbackButtons";

/**
 * These strings are sent to the server and also form the translation keys under
 * "calls.feedback.reasons", so a new reason needs a text there. Their order is the order of the
 * chips.
 */
const allReasons = ["audio_quality", "video_quality", "connection_stability", "latency", "echo"] as const;
type Reason = (typeof allReasons)[number];

interface Props {
  call: FinishedCall;
  onClose: () => void;
  onDone: (outcome: "sent" | "failed") => void;
}

export function RatingStep({ call, onClose, onDone }: Props) {
  const { t } = useTranslation();
  // Zero means that no star is chosen yet. It keeps the main button disabled, so this form sends
  // ratings from 1 to 5.
  const [rating, setRating] = useState(0);
  const [reasons, setReasons] = useState<Reason[]>([]);
  const [comment, setComment] = useState("");
  // A failure isn't shown here, because this step disappears; the outcome "failed" lets the next
  // step mention it.
  const sending = useAction(() => sendRating(call, { rating, reasons, comment }), {
    onSuccess: () => onDone("sent"),
    onFailure: () => onDone("failed"),
  });

  // Builds a new array each time, since React ignores a state that is the same object. With
  // "latency" and "echo" chosen, pressing "latency" leaves "echo", and pressing it again puts it
  // at the end.
  const toggle = (reason: Reason) =>
    setReasons(reasons.includes(reason) ? reasons.filter((one) => one !== reason) : [...reasons, reason]);

  return (
    <DialogCard title={t("calls.feedback.ratingTitle")} onClose={onClose} staysOpen>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <Text tone="secondary" align="center">
          {t(call.isLost ? "calls.status.connectionLost" : "calls.feedback.ratingSubtitle")}
        </Text>
        <Stars rating={rating} onChange={setRating} />
        <View style={styles.reasons}>
          {allReasons.map((reason) => (
            <Chip
              key={reason}
              title={t(`calls.feedback.reasons.${reason}`)}
              selected={reasons.includes(reason)}
              onPress={() => toggle(reason)}
            />
          ))}
        </View>
        <Field
          value={comment}
          onChange={setComment}
          placeholder={t("calls.feedback.commentPlaceholder")}
          maxLength={500}
          multiline
          isLow
        />
      </ScrollView>
      <FeedbackButtons
        title={t(sending.isRunning ? "calls.actions.submitting" : "calls.actions.next")}
        onPress={sending.run}
        onSkip={onClose}
        busy={sending.isRunning}
        disabled={rating === 0}
      />
    </DialogCard>
  );
}

/**
 * A radio group in which the stars up to the rating are bright. For a rating of 3, stars 1 to 3
 * light up but only the third is marked as selected, so a screen reader announces one choice.
 */
function Stars({ rating, onChange }: { rating: number; onChange: (rating: number) => void }) {
  const { t } = useTranslation();
  const { brand, colors } = useTheme();
  const bright = { color: brand.colors.secondary };
  const pale = { color: colors.textSecondary, opacity: 0.45 };
  return (
    <View style={styles.stars} role="radiogroup">
      {[1, 2, 3, 4, 5].map((star) => (
        <Touchable
          key={star}
          role="radio"
          label={t("calls.feedback.stars", { stars: star })}
          selected={star === rating}
          onPress={() => onChange(star)}
          style={styles.star}
        >
          <Text style={[styles.sign, star <= rating ? bright : pale]}>★</Text>
        </Touchable>
      ))}
    </View>
  );
}

interface Rating {
  rating: number;
  reasons: Reason[];
  comment: string;
}

/** `endedAt` is the moment of the rating. */
function sendRating({ sessionId, peerUserId, direction, connectedAt }: FinishedCall, answers: Rating) {
  // Read once, so that the end and the duration agree. If the call connected 90,400 ms ago, the
  // duration is 90 seconds. A call that never connected has no start and a duration of 0, and a
  // clock that was set back can't make it negative.
  const now = Date.now();
  return callFeedbackService.submitFeedback({
    callSessionId: sessionId,
    peerUserId,
    direction,
    startedAt: connectedAt === undefined ? undefined : new Date(connectedAt).toISOString(),
    endedAt: new Date(now).toISOString(),
    durationSec: connectedAt === undefined ? 0 : Math.max(0, Math.round((now - connectedAt) / 1000)),
    ...answers,
    platform: Platform.OS,
    networkType: getNetworkRuntimeSnapshot().connectivity.connectionType || "unknown",
    appVersion,
    deviceModel,
  });
}

/**
 * The scroll area takes only the height of its content but may shrink, so on a small screen it
 * scrolls while the buttons below it stay visible.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 10 },
  stars: { flexDirection: "row", justifyContent: "center" },
  star: { width: 50, height: 50, alignItems: "center", justifyContent: "center" },
  sign: { fontSize: 38, lineHeight: 46 },
  reasons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 8 },
});
