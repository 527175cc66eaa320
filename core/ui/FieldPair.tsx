/*
 * Puts its children in one row, each in a wrapper with the same flex, so a null child still keeps
 * its share empty.
 */
import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** Two short fields side by side. */
export function FieldPair({ children }: { children: ReactNode }) {
  return (
    <View style={styles.pair}>
      {Children.map(children, (field) => (
        <View style={styles.half}>{field}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ pair: { flexDirection: "row", gap: 12 }, half: { flex: 1 } });
