/*
 * Shows a bordered note about the billing of a trip, or nothing when there is no state to report.
 * The trip's status is looked at first, and billingState counts only once the trip is no longer a
 * draft.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { Yatra } from "../yatraRecords";

/**
 * The keys are the known billing states and also the ends of the translation keys; the values name
 * theme colours. A new state needs an entry here and a text.
 */
const tones = { active: "success", paused_insufficient: "danger", stopped: "warning" } as const;

/** Status of the trip's daily fee. It starts when a draft is published, and ends when the trip is stopped. */
export function BillingBanner({ yatra: { status, billingState, dailyFeeQmx } }: { yatra: Yatra }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { colors } = useTheme();
  const isDraft = status === "draft";
  const states = Object.keys(tones) as (keyof typeof tones)[];
  // Searching the known keys narrows the type and leaves an unfamiliar billingState undefined,
  // which hides the banner.
  const state = isDraft ? undefined : states.find((one) => one === billingState);
  if (!state && !isDraft) return null;
  const borderColor = state ? colors[tones[state]] : colors.border;
  return (
    <View style={[styles.banner, { backgroundColor: colors.surface, borderColor }]}>
      {state ? <Text kind="strong">{t(`travel.trip.billing.${state}`)}</Text> : null}
      {state === "stopped" ? null : (
        <Text kind="label" tone="secondary">
          {state && dailyFeeQmx
            ? t("travel.trip.billing.dailyCharge", { fee: number(dailyFeeQmx) })
            : t("travel.trip.billing.afterPublishing")}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingHorizontal: 16, paddingVertical: 12, gap: 2, borderRadius: 16, borderWidth: 1 },
});
