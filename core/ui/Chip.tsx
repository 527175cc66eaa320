import type { LucideIcon } from "lucide-react-native";
import { StyleSheet } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { inkOn, useTheme } from "./useTheme";

interface Props {
  title: string;
  icon?: LucideIcon;
  selected?: boolean;
  /** Fills the selected chip with the accent, where that is too pale for an outline, or with another colour. */
  solid?: boolean | string;
  disabled?: boolean;
  role?: "button" | "radio" | "checkbox";
  onPress: () => void;
}

/** A small option among others: a filter, a tag, a day. */
export function Chip({ title, icon: Icon, selected = false, solid, disabled, role, onPress }: Props) {
  const { colors, onAccent } = useTheme();
  const isFilled = selected && solid;
  const hasOwnColor = typeof solid === "string";
  const fill = hasOwnColor ? solid : colors.accent;
  const inkOnFill = hasOwnColor ? inkOn(solid) : onAccent;
  const ink = isFilled ? inkOnFill : selected ? colors.accent : colors.textSecondary;
  return (
    <Touchable
      role={role}
      onPress={onPress}
      selected={selected}
      disabled={disabled}
      style={[
        styles.chip,
        {
          backgroundColor: isFilled ? fill : selected ? colors.accentSoft : colors.surface,
          borderColor: isFilled ? fill : selected ? colors.accent : colors.border,
        },
      ]}
    >
      {Icon && <Icon size={16} color={ink} />}
      <Text
        kind="label"
        lines={2}
        tone={selected ? "primary" : "secondary"}
        style={[styles.title, isFilled && { color: inkOnFill }]}
      >
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: "100%",
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
  title: { flexShrink: 1 },
});
