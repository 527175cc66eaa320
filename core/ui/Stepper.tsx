/*
 * Shows a labelled number between two buttons that ask the parent for a step down or up. It
 * neither stores nor limits the value: a press only passes -1 or 1 to `onStep`, and the number
 * changes when the parent passes a new one.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  label: string;
  value: number;
  /** Labels of the two buttons. */
  signs?: readonly [less: string, more: string];
  /**
   * Gets a direction, not the new value, so the parent decides the step size and where the range
   * ends.
   */
  onStep: (direction: 1 | -1) => void;
}

/** A setting that is changed in steps, e.g. the font size. For quantities use `QuantityStepper`. */
export function Stepper({ label, value, signs: [less, more] = ["−", "+"], onStep }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.stepper}>
      <Text kind="label" lines={1}>
        {label}
      </Text>
      <View style={[styles.box, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <Sign label={`${label} ${less}`} sign={less} onPress={() => onStep(-1)} />
        <Text kind="strong" align="center" style={styles.value}>
          {value}
        </Text>
        <Sign label={`${label} ${more}`} sign={more} onPress={() => onStep(1)} />
      </View>
    </View>
  );
}

/**
 * One of the two buttons. Its label includes the setting's name, e.g. "Size +", since the sign
 * alone would not tell which setting it changes.
 */
function Sign({ label, sign, onPress }: { label: string; sign: string; onPress: () => void }) {
  return (
    <Touchable label={label} onPress={onPress} style={styles.sign}>
      <Text kind="strong" tone="secondary">
        {sign}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  stepper: { flex: 1, gap: 6 },
  box: { height: 44, borderRadius: 22, borderWidth: 1.5, flexDirection: "row", alignItems: "center" },
  value: { flex: 1 },
  sign: { alignItems: "center", justifyContent: "center" },
});
