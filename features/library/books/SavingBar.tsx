import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { SavingStep } from "../offline/offlineBookService";

const shares: Record<SavingStep, number> = { structure: 5, ru: 10, en: 50, writing: 92 };

/** How far a book has come on its way to the device. */
export function SavingBar({ step }: { step: SavingStep }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const share = shares[step];
  return (
    <View style={styles.saving}>
      <View
        role="progressbar"
        aria-valuenow={share}
        style={[styles.bar, { backgroundColor: colors.accentSoft }]}
      >
        <View style={[styles.done, { width: `${share}%`, backgroundColor: colors.accent }]} />
      </View>
      <Text kind="caption" tone="secondary" lines={1}>
        {t(`library.steps.${step}`)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  saving: { gap: 4, marginTop: 2 },
  bar: { height: 8, borderRadius: 4, overflow: "hidden" },
  done: { height: 8, borderRadius: 4 },
});
