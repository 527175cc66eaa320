import { StyleSheet, View } from "react-native";
import { ZevoMetric } from "./ZevoMetric";

interface Props {
  figures: { label: string; value: string | number }[];
  tone?: "dark" | "light";
}

/** Figures side by side. Four are shown as two rows of two, to fit small phones. */
export function ZevoFigures({ figures, tone }: Props) {
  const rows = figures.length === 4 ? [figures.slice(0, 2), figures.slice(2)] : [figures];
  return rows.map((row) => (
    <View key={row[0]?.label} style={styles.row}>
      {row.map(({ label, value }) => (
        <ZevoMetric key={label} tone={tone} label={label} value={String(value)} />
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({ row: { flexDirection: "row", flexWrap: "wrap", gap: 12 } });
