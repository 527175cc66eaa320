import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { FieldFrame, type FieldFrameProps } from "./FieldFrame";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props extends FieldFrameProps {
  /** The formatted value, or undefined if empty. */
  text?: string;
  placeholder?: string;
  /** Shows what a press opens. */
  icon: LucideIcon;
  busy?: boolean;
  onPress: () => void;
  /** A separate button at the end of the field. */
  end?: ReactNode;
}

/** Field whose value is picked, not typed. */
export function FieldButton({ text, placeholder = "", icon: Icon, busy, onPress, end, ...frame }: Props) {
  const { colors } = useTheme();
  const shown = text || placeholder;
  return (
    <FieldFrame {...frame}>
      <Touchable
        label={[frame.label, shown, frame.error].filter(Boolean).join(", ")}
        onPress={onPress}
        disabled={frame.disabled}
        style={[styles.button, frame.disabled && styles.disabled]}
      >
        <Text lines={1} tone={text ? "primary" : "secondary"} style={styles.text}>
          {shown}
        </Text>
        {busy ? (
          <ActivityIndicator size="small" color={colors.textSecondary} />
        ) : (
          <Icon size={20} color={colors.textSecondary} />
        )}
      </Touchable>
      {end}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: 48,
    paddingHorizontal: 16,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
  },
  // The frame is already dimmed.
  disabled: { opacity: 1 },
  text: { flex: 1 },
});
