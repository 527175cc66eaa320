import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { InButtonRow } from "./Button";

/** Buttons side by side, all of one width: "Cancel" and what is meant, say. */
export function ButtonRow({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    <InButtonRow value={true}>
      <View style={[styles.row, style]}>{children}</View>
    </InButtonRow>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", gap: 10 } });
