import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { Yatra } from "../yatraRecords";

const tones = { active: "success", paused_insufficient: "danger", stopped: "warning" } as const;

/** How the daily charge of the trip stands. Nobody has agreed to that of a draft. */
export function BillingBanner({ yatra: { status, billingState, dailyFeeQmx } }: { yatra: Yatra }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { colors } = useTheme();
  const isDraft = status === "draft";
  const state = Object.keys(tones).find((one): one is keyof typeof tones => one === billingState);
  if (!state && !isDraft) return null;
  return (
    <View
      style={[
        styles.banner,
        {
          backgroundColor: colors.surface,
          borderColor: state && !isDraft ? colors[tones[state]] : colors.border,
        },
      ]}
    >
      {state && !isDraft ? <Text kind="strong">{t(`travel.trip.billing.${state}`)}</Text> : null}
      <Text kind="label" tone="secondary">
        {dailyFeeQmx && !isDraft
          ? t("travel.trip.billing.dailyCharge", { fee: number(dailyFeeQmx) })
          : t("travel.trip.billing.afterPublishing")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingHorizontal: 16, paddingVertical: 12, gap: 2, borderRadius: 16, borderWidth: 1 },
});
