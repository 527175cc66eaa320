/*
 * Shows a heading with an optional caption above a group of cards. Its light colours are fixed and
 * don't follow LightInk, so it belongs on the dark ground and not inside a surface card.
 */
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "./colors";

export function ZevoSectionTitle({ title, subtitle }: { title: string; subtitle?: string }) {
  return (
    <View style={styles.texts}>
      <Text kind="title" isHeading style={styles.title}>
        {title}
      </Text>
      {subtitle ? (
        <Text kind="caption" style={styles.subtitle}>
          {subtitle}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 2, marginTop: 6, paddingHorizontal: 2 },
  title: { fontSize: 19, lineHeight: 25, color: ZEVO_COLORS.parchment },
  subtitle: { color: "rgba(255,244,224,0.74)" },
});
