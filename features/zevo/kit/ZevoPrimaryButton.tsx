/*
 * Draws the large button of the game on top of the shared Touchable. The label is used twice, as
 * the label of the touch area and as the visible text, so the two can't drift apart.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet } from "react-native";
import { ZEVO_COLORS } from "./colors";

interface Props {
  /** Also has to show that the action is running. */
  label: string;
  /**
   * The result is ignored, so callers with an async action discard the promise with void, as
   * ProblemCard does.
   */
  onPress: () => void;
  /**
   * Handed on to Touchable; the colours chosen here depend on the tone alone.
   */
  disabled?: boolean;
  tone?: "gold" | "night";
}

const looks = {
  gold: { face: "#F1C36D", border: "#FFE1A8", ink: "#3A2212" },
  night: { face: ZEVO_COLORS.ink, border: "rgba(255,244,224,0.12)", ink: ZEVO_COLORS.parchment },
};

export function ZevoPrimaryButton({ label, onPress, disabled, tone = "gold" }: Props) {
  const { face, border, ink } = looks[tone];
  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={disabled}
      style={[styles.button, { backgroundColor: face, borderColor: border }]}
    >
      <Text kind="label" align="center" style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    borderRadius: 18,
    borderWidth: 1,
    paddingHorizontal: 18,
    paddingVertical: 12,
    alignItems: "center",
    justifyContent: "center",
  },
  label: { fontWeight: "800" },
});
