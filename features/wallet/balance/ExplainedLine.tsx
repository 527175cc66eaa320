/*
 * Pairs an icon with wrapping text for the reserved-amount and about dialogs; leaving out isLimit
 * gives the check mark.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CircleAlert from "lucide-react-native/icons/circle-alert";
import CircleCheck from "lucide-react-native/icons/circle-check";
import { StyleSheet, View } from "react-native";

/** A use of QMX, or a limitation. */
export function ExplainedLine({ text, isLimit }: { text: string; isLimit?: boolean }) {
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      {isLimit ? (
        <CircleAlert size={20} color={colors.danger} />
      ) : (
        <CircleCheck size={20} color={colors.success} />
      )}
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

/**
 * flex: 1 confines the text to the width left beside the icon, so long translations wrap instead
 * of running off the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 10 },
  text: { flex: 1 },
});
