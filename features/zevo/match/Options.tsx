/*
 * Renders one touchable per answer option, styled by what has been chosen so far. The choice
 * itself lives in the answering object from the caller: a press calls choose, and the new chosen
 * list comes back through the props. Without a wrapper of its own, the list is spaced by its
 * parent.
 */
import { Touchable } from "core/ui/Touchable";
import { StyleSheet } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoQuestion } from "../records/matchRecords";
import type { Answering } from "./useAnswer";

interface Props {
  question: ZevoQuestion;
  answering: Answering;
  isOpen: boolean;
}

/** Answer options. For ordering questions, selected options show their position. */
export function Options({ question, answering: { chosen, choose, isGiven, isOut }, isOpen }: Props) {
  const isOrdering = question.type === "ordering";
  return question.options.map((option) => {
    // Position in the order of selection, or -1 if not chosen. With B and then A chosen, an
    // ordering question shows "1. B" and "2. A". The lookup and the React key both use the text,
    // so options have to differ.
    const place = chosen.indexOf(option);
    const isChosen = place >= 0;
    // Chosen options keep full opacity, so the player's answer stands out once it is given or the
    // question is closed.
    const isDimmed = !isChosen && (isGiven || isOut || !isOpen);
    return (
      <Touchable
        key={option}
        role={isOrdering ? "checkbox" : "radio"}
        selected={isChosen}
        onPress={() => choose(option)}
        style={[styles.option, isChosen && styles.chosen, isDimmed && styles.dimmed]}
      >
        <ZevoText kind="strong">{isOrdering && isChosen ? `${place + 1}. ${option}` : option}</ZevoText>
      </Touchable>
    );
  });
}

const styles = StyleSheet.create({
  option: {
    minHeight: 52,
    justifyContent: "center",
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: "rgba(199,148,47,0.3)",
    backgroundColor: ZEVO_COLORS.surfaceStrong,
  },
  chosen: { borderColor: ZEVO_COLORS.saffron, backgroundColor: "#FBD9A0" },
  dimmed: { opacity: 0.7 },
});
