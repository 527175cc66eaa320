/*
 * Shows the module's name, a progress bar and a caption with the question number, all computed
 * from the props without any state.
 */
import { useTranslation } from "core/language/useTranslation";
import { ProgressBar } from "core/ui/ProgressBar";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

interface Props {
  /** Title of the module. */
  title: string;
  /**
   * Counted from one: the exam screen passes its zero-based place plus one, so question 3 of 10
   * fills the bar to 0.3.
   */
  current: number;
  total: number;
}

/** Title and progress of an exam. */
export function ExamHead({ title, current, total }: Props) {
  const { t } = useTranslation();
  // An empty title falls back to a translated word, so the bar's label isn't empty either.
  const name = title || t("education.module");
  return (
    <View style={styles.head}>
      <Text kind="strong">{name}</Text>
      <ProgressBar label={name} progress={total > 0 ? current / total : 0} />
      <Text kind="caption" tone="secondary">
        {t("education.questionInfo", { current, total })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ head: { gap: 8 } });
