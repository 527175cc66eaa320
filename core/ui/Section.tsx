import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  /** Stands at the right of the title. */
  end?: ReactNode;
  children?: ReactNode;
}

/** One part of a long form. */
export function Section({ title, end, children }: Props) {
  return (
    <View style={styles.section}>
      <View style={styles.top}>
        <Text kind="heading" style={styles.title}>
          {title}
        </Text>
        {end}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, marginTop: 8 },
  top: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
});
