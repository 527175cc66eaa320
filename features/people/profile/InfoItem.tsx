import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

interface Props {
  icon: LucideIcon;
  label: string;
  /** May be empty. */
  value: string;
}

export function InfoItem({ icon: Icon, label, value }: Props) {
  const { colors, inks } = useTheme();
  return (
    <View style={[styles.item, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
        <Icon size={20} color={inks.accent} />
      </View>
      <View style={styles.texts}>
        <Text kind="caption" tone="secondary">
          {label}
        </Text>
        <Text kind="strong" lines={1} selectable>
          {value || "—"}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  icon: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
});
