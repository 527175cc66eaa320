import Check from "lucide-react-native/icons/check";
import { StyleSheet, View } from "react-native";
import { useTheme } from "./useTheme";

interface Props {
  value: boolean;
  /** Override the accent and the colour of the check mark. */
  fill?: string;
  ink?: string;
  isRound?: boolean;
}

/** Shows a checked or unchecked state. The surrounding element handles presses and accessibility. */
export function CheckMark({ value, fill, ink, isRound }: Props) {
  const { colors, onAccent } = useTheme();
  const color = fill ?? colors.accent;
  const look = value ? { backgroundColor: color, borderColor: color } : { borderColor: colors.textSecondary };
  return (
    <View style={[styles.box, isRound && styles.round, look]}>
      {value ? <Check size={16} color={ink ?? onAccent} strokeWidth={3} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    borderRadius: 8,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
  round: { borderRadius: 12 },
});
