import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { MovingView, softColors } from "./motion";
import { MaxFontScale, Text } from "./Text";
import { useTheme } from "./useTheme";

export interface FieldFrameProps {
  /** Label above the field, also for screen readers. */
  label?: string;
  /** Error message below the field. */
  error?: string;
  hint?: string;
  disabled?: boolean;
}

interface Props extends FieldFrameProps {
  isFocused?: boolean;
  /** `nativeID` of the message below the field. */
  messageId?: string;
  /** Character counter. */
  count?: string;
  children: ReactNode;
}

/** Maximum font scale. With larger text there would be no room for a placeholder. */
export const fieldGrowth = 1.6;

/** Common parts of all form fields: the label, the box around the value, and the message below. */
export function FieldFrame({ label, error, hint, disabled, isFocused, messageId, count, children }: Props) {
  const { colors } = useTheme();
  const ground = isFocused ? `${colors.focusRing}24` : colors.surface;
  const edge = error ? colors.danger : isFocused ? colors.focusRing : colors.border;
  return (
    <View style={styles.field}>
      {label ? <Text kind="label">{label}</Text> : null}
      <MovingView
        style={[
          styles.box,
          softColors,
          { backgroundColor: ground, borderColor: edge },
          disabled && styles.disabled,
        ]}
      >
        <MaxFontScale value={fieldGrowth}>{children}</MaxFontScale>
      </MovingView>
      {error || hint || count ? (
        <View style={styles.below}>
          <View nativeID={messageId} style={styles.words}>
            <Text kind="caption" tone={error ? "danger" : "secondary"}>
              {error || hint}
            </Text>
          </View>
          {count ? (
            <Text kind="caption" tone="secondary">
              {count}
            </Text>
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  box: { minHeight: 52, borderRadius: 16, borderWidth: 1.5, flexDirection: "row", alignItems: "center" },
  below: { flexDirection: "row", gap: 12 },
  words: { flex: 1 },
  disabled: { opacity: 0.5 },
});
