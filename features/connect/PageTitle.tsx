/*
 * Stacks a screen's title over its subtitle in the secondary tone, with a small gap between and
 * below them.
 */
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  subtitle: string;
}

export const PageTitle = ({ title, subtitle }: Props) => (
  <View style={styles.texts}>
    <Text kind="title">{title}</Text>
    <Text tone="secondary">{subtitle}</Text>
  </View>
);

const styles = StyleSheet.create({ texts: { gap: 6, marginBottom: 4 } });
