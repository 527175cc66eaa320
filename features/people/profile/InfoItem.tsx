/*
 * Shows one labelled fact as a bordered row with a round icon. The value stays on one line, can be
 * selected for copying, and gives way to a dash when empty, so a row keeps its shape without data.
 */
import { IconTile } from "core/ui/IconTile";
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

export function InfoItem({ icon, label, value }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.item, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <IconTile icon={icon} isRound />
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

/**
 * The texts take the width left beside the icon, so a long value is cut there instead of widening
 * the row.
 */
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
  texts: { flex: 1 },
});
