import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "./Text";

interface Props {
  label: string;
  /** Below the label. */
  hint?: string;
  /** "group" if several options can be selected. */
  role?: "radiogroup" | "group";
  /** Layout of the options; vertical by default. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Labelled radio or checkbox group. For short texts use `RadioGroup` or `CheckGroup`. */
export function OptionGroup({ label, hint, role = "radiogroup", style, children }: Props) {
  return (
    <View role={role} aria-label={label} style={styles.group}>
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

const styles = StyleSheet.create({ group: { gap: 6 }, options: { gap: 8 } });
