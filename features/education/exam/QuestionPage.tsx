/*
 * Shows one exam question as a card with its text and optional source, followed by its options as
 * a radio group. The page keeps no selection of its own: a press reports the option's ID to the
 * parent, and the new `chosen` comes back as a prop and marks the matching option.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { ExamQuestion } from "../educationRecords";

interface Props {
  /**
   * Its text is also the accessible name of the radio group, which ties the options to the
   * question for screen readers.
   */
  question: ExamQuestion;
  /** Id of the selected option. */
  chosen: number | undefined;
  /**
   * Receives the ID of the option, not its position in the list. Pressing the selected option
   * again reports the same ID, so a choice can be changed but not cleared.
   */
  onChoose: (option: number) => void;
}

export function QuestionPage({ question, chosen, onChoose }: Props) {
  const { t } = useTranslation();
  const { text, verse_reference, options } = question;
  return (
    <>
      <Card style={styles.card}>
        <Text kind="heading" style={styles.question}>
          {text}
        </Text>
        {verse_reference ? (
          <Text kind="caption" tone="secondary">
            {`${t("education.source")}: ${verse_reference}`}
          </Text>
        ) : null}
      </Card>
      <View role="radiogroup" aria-label={text} style={styles.options}>
        {options.map((option) => (
          <Option
            key={option.ID}
            text={option.text}
            isChosen={option.ID === chosen}
            onPress={() => onChoose(option.ID)}
          />
        ))}
      </View>
    </>
  );
}

/**
 * One radio button with its label. `isChosen` alone decides the background, border, ring, dot and
 * bold text, and `selected` passes the same state to the touchable, so what is seen and what is
 * announced agree.
 */
function Option({ text, isChosen, onPress }: { text: string; isChosen: boolean; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Touchable
      role="radio"
      selected={isChosen}
      onPress={onPress}
      style={[
        styles.option,
        {
          backgroundColor: isChosen ? colors.accentSoft : colors.surfaceElevated,
          borderColor: isChosen ? colors.accent : colors.border,
        },
      ]}
    >
      <View style={[styles.ring, { borderColor: isChosen ? colors.accent : colors.textSecondary }]}>
        {isChosen ? <View style={[styles.dot, { backgroundColor: colors.accent }]} /> : null}
      </View>
      <Text isBold={isChosen} tone={isChosen ? "accent" : "primary"} style={styles.text}>
        {text}
      </Text>
    </Touchable>
  );
}

/**
 * The ring and the dot are circles because each radius is half the side: 11 of 22 and 5 of 10. The
 * ring's border takes 2 on each side, which leaves 18 inside and a gap of 4 around the centred
 * dot. Change these numbers together.
 */
const styles = StyleSheet.create({
  card: { padding: 20, gap: 12 },
  question: { fontSize: 19, lineHeight: 27 },
  options: { gap: 10 },
  option: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    minHeight: 58,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 18,
    borderWidth: 1.5,
  },
  ring: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  text: { flex: 1 },
});
