import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface HeadProps {
  title: string;
  /** Stands at the right of the title, or below one that needs the whole line. */
  end?: ReactNode;
}

/** One part of a long form. */
export function Section({ title, end, children }: HeadProps & { children?: ReactNode }) {
  return (
    <View style={styles.section}>
      <SectionHead title={title} end={end} />
      {children}
    </View>
  );
}

export function SectionHead({ title, end }: HeadProps) {
  return (
    <View style={styles.head}>
      <Text kind="heading" style={styles.title}>
        {title}
      </Text>
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, marginTop: 8 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  title: { flexGrow: 1, flexShrink: 1 },
});
