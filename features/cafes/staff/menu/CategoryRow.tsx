/*
 * Draws the header row of a menu category with its name, dish count and a chevron. The open state
 * belongs to the parent: a press just calls onPress, and the row changes when isOpen comes back
 * changed.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronUp from "lucide-react-native/icons/chevron-up";
import { StyleSheet, View } from "react-native";

interface Props {
  name: string;
  count: number;
  isOpen: boolean;
  onPress: () => void;
}

/** Expands or collapses a menu category. */
export function CategoryRow({ name, count, isOpen, onPress }: Props) {
  const { colors } = useTheme();
  const Chevron = isOpen ? ChevronUp : ChevronDown;
  return (
    <Touchable expanded={isOpen} onPress={onPress} style={styles.row}>
      <Text kind="heading" isHeading={false} lines={2} style={styles.name}>
        {name}
      </Text>
      <View style={[styles.count, { backgroundColor: colors.accentSoft }]}>
        <Text kind="label" tone="accent">
          {count}
        </Text>
      </View>
      <View style={styles.fill} />
      <Chevron size={22} color={colors.textSecondary} />
    </Touchable>
  );
}

/**
 * A long name shrinks and wraps, while a short one keeps the count right beside it, as the empty
 * fill takes the spare width. The count's minimum width of 28 is twice its radius.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { flexShrink: 1 },
  count: { minWidth: 28, borderRadius: 14, paddingHorizontal: 8, paddingVertical: 3, alignItems: "center" },
  fill: { flex: 1 },
});
