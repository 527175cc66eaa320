/*
 * Renders a checkbox chip for each type of point and reports changes to the parent, which owns the
 * filters. A filter that isn't set counts as on.
 */
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { SideBySide } from "core/ui/SideBySide";
import { useTheme } from "core/ui/useTheme";
import { kinds } from "./kinds";
import type { MapFilters } from "./routes";

interface Props {
  filters: MapFilters;
  /**
   * Receives a full copy with one key changed. From undefined, the first press gives false and the
   * next one true, because the new value is whether the old one was exactly false.
   */
  onChange: (filters: MapFilters) => void;
}

/** Filter by type of point. */
export function KindChips({ filters, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <SideBySide gap={8} inset={12}>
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
    </SideBySide>
  );
}
