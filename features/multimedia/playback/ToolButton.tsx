/*
 * Draws a pill with an optional icon and a title of one line. The caller owns the state:
 * `selected` only changes the colours and what is passed on to `Touchable`, and a press only calls
 * `onPress`.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet } from "react-native";

interface Props {
  icon?: LucideIcon;
  /**
   * With a label, both are joined for `Touchable`, such as "Speed: 1.5x", while only the title is
   * visible.
   */
  title: string;
  /** Describes the purpose if the title is only a value. */
  label?: string;
  selected?: boolean;
  busy?: boolean;
  onPress: () => void;
}

/** Small button in a row of several. */
export function ToolButton({ icon: Icon, title, label, selected, busy, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Touchable
      label={label ? `${label}: ${title}` : title}
      selected={selected}
      busy={busy}
      onPress={onPress}
      style={[
        styles.button,
        {
          backgroundColor: selected ? colors.accentSoft : colors.surface,
          borderColor: selected ? colors.accent : colors.border,
        },
      ]}
    >
      {Icon ? <Icon size={17} color={colors.textPrimary} /> : null}
      <Text kind="label" lines={1} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * Buttons share the spare width of their row, and a long title shrinks instead of pushing out the
 * icon. Digits of equal width keep a changing number from jittering.
 */
const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    paddingHorizontal: 5,
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
  title: { flexShrink: 1, fontVariant: ["tabular-nums"] },
});
