/*
 * Turns the current step of a download into a bar with a caption, both using the same translated
 * text.
 */
import { useTranslation } from "core/language/useTranslation";
import { ProgressBar } from "core/ui/ProgressBar";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { SavingStep } from "../offline/offlineBookService";

/**
 * Fixed positions, not measured progress: the bar stays at 0.1 during the whole "ru" step, then
 * jumps to 0.5 when "en" starts.
 */
const shares: Record<SavingStep, number> = { structure: 0.05, ru: 0.1, en: 0.5, writing: 0.92 };

/** Progress of a download. */
export function SavingBar({ step }: { step: SavingStep }) {
  const { t } = useTranslation();
  return (
    <View style={styles.saving}>
      <ProgressBar label={t(`library.steps.${step}`)} progress={shares[step]} />
      <Text kind="caption" tone="secondary" lines={1}>
        {t(`library.steps.${step}`)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ saving: { gap: 4, marginTop: 2 } });
