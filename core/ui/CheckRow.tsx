import Check from "lucide-react-native/icons/check";
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  title: string;
  value: boolean;
  onChange: (value: boolean) => void;
}

/** Something that a person agrees to, or adds. The whole line answers the finger. */
export function CheckRow({ title, value, onChange }: Props) {
  const { colors, onAccent } = useTheme();
  const look = value
    ? { backgroundColor: colors.accent, borderColor: colors.accent }
    : { borderColor: colors.textSecondary };
  return (
    <Touchable
      role="checkbox"
      label={title}
      selected={value}
      onPress={() => onChange(!value)}
      style={styles.row}
    >
      <View style={[styles.box, look]}>
        {value ? <Check size={16} color={onAccent} strokeWidth={3} /> : null}
      </View>
      <Text kind="label" style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 6 },
  box: {
    width: 24,
    height: 24,
    borderRadius: 8,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
  title: { flex: 1 },
});
