import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { InButtonRow } from "./Button";
import { useLargeLetters } from "./useLargeLetters";

/** Buttons side by side, all of one width: "Cancel" and what is meant, say. Very large letters need a line for each. */
export function ButtonRow({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const isRow = !useLargeLetters();
  return (
    <InButtonRow value={isRow}>
      <View style={[styles.buttons, isRow && styles.row, style]}>{children}</View>
    </InButtonRow>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 10 }, row: { flexDirection: "row" } });
