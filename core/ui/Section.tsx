import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface HeadProps {
  title: string;
  /** To the right of the title, or below it if there is no room. */
  end?: ReactNode;
}

/** Section of a screen or form, with a title. */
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
