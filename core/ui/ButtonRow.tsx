import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { InButtonRow } from "./Button";
import { useLargeFont } from "./useLargeFont";

/** Buttons of equal width side by side, e.g. "Cancel" and the action. With a very large font size they are stacked. */
export function ButtonRow({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const isRow = !useLargeFont();
  return (
    <InButtonRow value={isRow}>
      <View style={[styles.buttons, isRow && styles.row, style]}>{children}</View>
    </InButtonRow>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 10 }, row: { flexDirection: "row" } });
