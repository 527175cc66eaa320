import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "./Text";

interface Props {
  label: string;
  /** Stands below the label. */
  hint?: string;
  /** "group" where several can be chosen. */
  role?: "radiogroup" | "group";
  /** How the options stand: one below the other unless given. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Things to choose from, under their label (a radio or checkbox group). For short texts take `RadioGroup` or
 * `CheckGroup`.
 */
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
