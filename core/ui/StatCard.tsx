import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { Card } from "./Card";
import { IconTile } from "./IconTile";
import { Text } from "./Text";
import { useLargeFont } from "./useLargeFont";
import type { Tone } from "./useTheme";

interface Props {
  icon: LucideIcon;
  tone?: Tone;
  value: string;
  name: string;
}

/** A statistic with its name. Arrange them in a `statGrid`, two per row. */
export function StatCard({ icon, tone, value, name }: Props) {
  return (
    <Card style={[styles.card, useLargeFont() && styles.wide]}>
      <IconTile icon={icon} tone={tone} />
      <View style={styles.texts}>
        <Text kind="title" style={styles.value}>
          {value}
        </Text>
        <Text kind="caption" tone="secondary" lines={2}>
          {name}
        </Text>
      </View>
    </Card>
  );
}

export const statGrid = { flexDirection: "row", flexWrap: "wrap", gap: 12 } as const;

const styles = StyleSheet.create({
  // Two per row, whatever their content.
  card: {
    flexBasis: "40%",
    flexGrow: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    padding: 12,
  },
  wide: { flexBasis: "100%" },
  texts: { flex: 1, minWidth: 76 }, // room for a long word next to the icon on a small phone
  value: { fontSize: 19, lineHeight: 26 },
});
