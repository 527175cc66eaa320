import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { useMouseDrag } from "core/ui/useMouseDrag";
import { useTheme } from "core/ui/useTheme";
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { kinds } from "./kinds";
import type { MapFilters } from "./routes";

interface Props {
  filters: MapFilters;
  onChange: (filters: MapFilters) => void;
}

/** Chooses what the map shows. */
export function KindChips({ filters, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const row = useRef<ScrollView>(null);
  useMouseDrag(row);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {kinds.map(({ type, title, icon, color, filter }) => (
        <Chip
          key={type}
          role="checkbox"
          title={t(title)}
          icon={icon}
          solid={colors[color]}
          selected={filters[filter] !== false}
          onPress={() => onChange({ ...filters, [filter]: filters[filter] === false })}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -12 },
  chips: { gap: 8, paddingHorizontal: 12 },
});
