/*
 * Offers to donate an amount, either one of the presets or a typed number, after the rating has
 * been sent or lost. The preset and the typed text exclude each other, since choosing one clears
 * the other. A valid amount goes to the service, and success closes the card. After a failure the
 * card stays open, so the user can try again or skip.
 */
import { findShortage, hasAdvice } from "core/api/failure";
import { readWholeNumber } from "core/language/readWholeNumber";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { DialogCard } from "core/ui/DialogCard";
import { Field } from "core/ui/Field";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { FinishedCall } from "./CallFeedbackCard";
import { callFeedbackService } from "./callFeedbackService";
import { FeedbackButtons } from "./FeedbackButtons";

/**
 * Kept as strings, so that a preset and a typed amount go through the same parsing.
 */
const presets = ["20", "50", "100"];

interface Props {
  call: FinishedCall;
  /**
   * Only sets the first message; the rating isn't sent again from here.
   */
  wasRatingLost: boolean;
  onClose: () => void;
}

export function SupportStep({ call, wasRatingLost, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [preset, setPreset] = useState<string>();
  const [typed, setTyped] = useState("");
  // Starts with the notice about the lost rating. The next press of the main button replaces it,
  // either with nothing or with a complaint about the amount.
  const [error, setError] = useState(wasRatingLost ? t("calls.feedback.submitError") : "");
  // The donation changes the balance, so the user's wallet queries are marked as outdated after
  // it.
  const transfer = useAction(
    (amount: number) => callFeedbackService.sendSupportTransfer({ callSessionId: call.sessionId, amount }),
    {
      invalidates: [[userId, "wallet"]],
      onSuccess: onClose,
      // Failures with a shortage or with advice go to `showFailure`, which gets the whole error.
      // For the others a general line below the buttons is enough.
      onFailure: (error) =>
        findShortage(error) || hasAdvice(error)
          ? showFailure(error)
          : setError(t("calls.feedback.transferError")),
    },
  );

  const support = () => {
    // A selected preset comes first: "50" gives 50, and without a preset the typed "7" gives 7.
    // Empty or unreadable text and zero count as invalid, and no request is made.
    const amount = readWholeNumber(preset ?? typed);
    setError(amount ? "" : t("calls.feedback.invalidAmount"));
    if (amount) void transfer.run(amount);
  };

  return (
    <DialogCard title={t("calls.feedback.donationTitle")} onClose={onClose} staysOpen>
      <Text tone="secondary" align="center">
        {t("calls.feedback.donationSubtitle")}
      </Text>
      <View style={styles.presets}>
        {presets.map((amount) => (
          <Chip
            key={amount}
            title={amount}
            selected={amount === preset}
            onPress={() => {
              // Both updates belong together. If the typed text stayed, the field and the chip
              // would show two different amounts.
              setPreset(amount);
              setTyped("");
            }}
          />
        ))}
      </View>
      <Field
        value={typed}
        onChange={(text) => {
          // The preset has to go, because it would otherwise win over the typed number.
          setTyped(text);
          setPreset(undefined);
        }}
        placeholder={t("calls.feedback.customAmountPlaceholder")}
        keyboardType="number-pad"
      />
      <FeedbackButtons
        title={t(transfer.isRunning ? "calls.actions.transferring" : "calls.actions.support")}
        onPress={support}
        onSkip={onClose}
        busy={transfer.isRunning}
        error={error}
      />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  presets: { flexDirection: "row", justifyContent: "center", gap: 10 },
});
