/*
 * Draws the header that ads and festivals share: the way back to the portal, the search field, the
 * filter button with its count and the switch between the two sections. Section, search text and
 * count are owned by the parent and each action is reported to it. The section also picks the
 * hidden title and the placeholder of the search.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { BackButton } from "core/ui/BackButton";
import { Badge } from "core/ui/Badge";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { IconButton } from "core/ui/IconButton";
import { SearchField } from "core/ui/SearchField";
import { Tabs } from "core/ui/Tabs";
import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import { StyleSheet, View } from "react-native";

/**
 * Each name is also the end of a translation key under ads.sections, so a new section needs a text
 * there. The type below follows by itself.
 */
const sections = ["ads", "festivals"] as const;
export type Section = (typeof sections)[number];

/**
 * Without onFilter the filter button stays in its place but is disabled, so the row doesn't shift
 * when the section changes.
 */
interface Props {
  section: Section;
  onSection: (section: Section) => void;
  search: string;
  onSearch: (search: string) => void;
  onSubmit: () => void;
  /** Missing if the section has no filters. */
  onFilter?: () => void;
  /** Number of active filters. */
  filterCount: number;
}

/** The header of both sections: search, filters and tabs. */
export function BoardHeader({
  section,
  onSection,
  search,
  onSearch,
  onSubmit,
  onFilter,
  filterCount,
}: Props) {
  const { t } = useTranslation();
  // The button's label is this title alone for 0 filters, and the title with ", 2" for two: the
  // count is thus in the label too, not just in the badge.
  const filters = t("ads.filters.title");
  return (
    <View style={styles.header}>
      <HiddenTitle>{t(`ads.sections.${section}`)}</HiddenTitle>
      <View style={styles.row}>
        <BackButton onPress={() => open("Portal")} />
        <View style={styles.search}>
          <SearchField
            value={search}
            onSearch={onSearch}
            placeholder={t(section === "ads" ? "ads.searchPlaceholder" : "ads.festivals.searchPlaceholder")}
            onSubmit={onSubmit}
          />
        </View>
        <View>
          <IconButton
            filled
            icon={SlidersHorizontal}
            label={filterCount > 0 ? `${filters}, ${filterCount}` : filters}
            disabled={!onFilter}
            onPress={() => onFilter?.()}
          />
          <View style={styles.badge}>
            <Badge count={filterCount} />
          </View>
        </View>
      </View>
      <FestivalSectionSwitch mode={section} onChange={onSection} />
    </View>
  );
}

interface SwitchProps {
  mode: Section;
  onChange: (section: Section) => void;
}

/**
 * Takes its titles from the same keys as the hidden title above, so the two agree for each
 * section.
 */
function FestivalSectionSwitch({ mode, onChange }: SwitchProps) {
  const { t } = useTranslation();
  return (
    <Tabs
      tabs={sections}
      value={mode}
      titleOf={(section) => t(`ads.sections.${section}`)}
      onChange={onChange}
    />
  );
}

/**
 * The badge lies over the corner of the filter button and lets touches through, or a press there
 * would miss the button.
 */
const styles = StyleSheet.create({
  header: {
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 8,
    width: "100%",
    maxWidth: 900,
    alignSelf: "center",
  },
  // Aligns the back button with that of other screens.
  row: { flexDirection: "row", alignItems: "center", gap: 4, marginLeft: -10 },
  search: { flex: 1 },
  badge: { position: "absolute", top: -4, right: -4, pointerEvents: "none" },
});
