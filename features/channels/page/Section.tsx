import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  /** Shown at the right of the title, such as a count. */
  detail?: string;
  children: ReactNode;
}

/** A titled block above a channel's posts. */
export function Section({ title, detail, children }: Props) {
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text kind="heading" lines={2} style={styles.title}>
          {title}
        </Text>
        {detail ? (
          <Text kind="label" tone="secondary">
            {detail}
          </Text>
        ) : null}
      </View>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  head: { flexDirection: "row", alignItems: "center", gap: 10 },
  title: { flex: 1 },
});
