/*
 * Lists a step's instructions in one card, numbered from 1 in the order given.
 */
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

/**
 * Each text serves as its row's key, so the texts of one step must differ.
 */
export function Instructions({ texts }: { texts: string[] }) {
  return (
    <Card style={styles.card}>
      {texts.map((text, index) => (
        <View key={text} style={styles.line}>
          <Text kind="strong" tone="accent" style={styles.number}>
            {`${index + 1}. `}
          </Text>
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  line: { flexDirection: "row" },
  number: { minWidth: 26 },
  text: { flex: 1 },
});
