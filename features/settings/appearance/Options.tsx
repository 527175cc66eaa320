/*
 * Groups radio options under a visible title and an optional hint.
 */
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  label: string;
  hint?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Several things of which one is chosen, under their title. */
export function Options({ label, hint, style, children }: Props) {
  // The label is given twice, as text and as the name of the group for screen readers. The
  // caller's style comes last and applies to the box around the children, so it can turn the
  // column into a row.
  return (
    <View role="radiogroup" aria-label={label} style={styles.group}>
      <View>
        <Text kind="label">{label}</Text>
        {hint ? (
          <Text kind="caption" tone="secondary">
            {hint}
          </Text>
        ) : null}
      </View>
      <View style={[styles.options, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: 8 }, options: { gap: 8 } });
