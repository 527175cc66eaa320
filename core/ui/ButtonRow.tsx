import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { InButtonRow } from "./Button";
import { useLargeLetters } from "./useLargeLetters";

interface Props {
  /** What they are for, where others on the screen have the same titles. Screen readers say it first. */
  name?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Buttons side by side, all of one width: "Cancel" and what is meant, say. Very large letters need a line for each. */
export function ButtonRow({ name, style, children }: Props) {
  const isRow = !useLargeLetters();
  return (
    <InButtonRow value={isRow}>
      <View
        role={name ? "group" : undefined}
        aria-label={name}
        style={[styles.buttons, isRow && styles.row, style]}
      >
        {children}
      </View>
    </InButtonRow>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 10 }, row: { flexDirection: "row" } });
