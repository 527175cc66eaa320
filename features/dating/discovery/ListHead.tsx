/*
 * Draws what scrolls above the candidates: the title, a panel for god mode, four buttons and the
 * choice of mode. The buttons open sheets through callbacks or go to other screens, while a mode
 * starts a new search at once. It keeps no state of its own: filters come from the shared search,
 * the tradition from useGodModeFilters and the number of waiting requests from a query.
 */
import { GodModeFiltersPanel } from "core/godMode/GodModeFiltersPanel";
import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Badge } from "core/ui/Badge";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import BriefcaseBusiness from "lucide-react-native/icons/briefcase-business";
import Flower from "lucide-react-native/icons/flower-2";
import Heart from "lucide-react-native/icons/heart";
import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import Users from "lucide-react-native/icons/users";
import { StyleSheet, View } from "react-native";
import { approvalCountQuery } from "../datingQueries";
import { BannerTitle } from "./Banner";
import type { Search } from "./useSearch";

/**
 * Each key is both the value of the mode filter and the end of a translation key, as in
 * "dating.modes.seva". The constant type keeps the keys as literals, so the compiler can check
 * them against the mode.
 */
const DATING_MODES = [
  { key: "family", icon: Heart },
  { key: "business", icon: BriefcaseBusiness },
  { key: "friendship", icon: Users },
  { key: "seva", icon: Flower },
] as const;

interface Props {
  /**
   * Both sets of filters are needed from it: the chips follow the edited ones, and filterCount was
   * taken from the asked ones.
   */
  search: Search;
  /** Number of filters used for the current list. */
  filterCount: number;
  onFilter: () => void;
  onMore: () => void;
}

export function ListHead({ search, filterCount, onFilter, onMore }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Choosing an entry in the panel changes activeMathId. useSearch watches that value and then
  // applies the edited filters, so the panel needs no call to search.
  const godMode = useGodModeFilters();
  // Counts as 0 until the answer arrives. MoreSheet reads the same query, so the button and the
  // row behind it show the same number.
  const { data: waiting = 0 } = useRead(approvalCountQuery(userId));
  // The count is added only above zero: three filters give the title followed by "· 3", none gives
  // the bare title.
  const filter = t("dating.filter");
  // A mode chip searches with all edited filters, so changes left in the filter sheet without
  // applying take effect with it. The button for editing the profile does nothing while there is
  // no user ID.
  return (
    <View style={styles.head}>
      <BannerTitle />
      {godMode.enabled ? (
        <GodModeFiltersPanel
          filters={godMode.filters}
          activeMathId={godMode.activeMathId}
          onSelectMath={godMode.setActiveMath}
        />
      ) : null}
      <View style={styles.ways}>
        <Way
          icon={SlidersHorizontal}
          title={filterCount > 0 ? `${filter} · ${filterCount}` : filter}
          onPress={onFilter}
        />
        <Way
          title={t("dating.editProfile")}
          onPress={() => userId && open("EditDatingProfile", { userId })}
        />
        <Way title={t("dating.favorites")} onPress={() => open("DatingFavorites")} />
        <Way title={t("common.more")} waiting={waiting} onPress={onMore} />
      </View>
      <View role="radiogroup" aria-label={t("dating.goals")} style={styles.modes}>
        {DATING_MODES.map(({ key, icon }) => (
          <View key={key} style={styles.mode}>
            <Chip
              title={t(`dating.modes.${key}`)}
              icon={icon}
              role="radio"
              solid="#F59E0B"
              selected={search.filters.mode === key}
              onPress={() => search.search({ mode: key })}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Props of one button; only the filter button passes an icon and only the "more" button a number.
 */
interface WayProps {
  icon?: LucideIcon;
  title: string;
  /** Number of pending items. */
  waiting?: number;
  onPress: () => void;
}

/**
 * The icon is renamed with a capital letter because JSX takes lower-case names for built-in
 * elements. The badge hangs over the corner and ignores touches, so a press on it still reaches
 * the card.
 */
function Way({ icon: Icon, title, waiting = 0, onPress }: WayProps) {
  const { colors } = useTheme();
  return (
    <Card onPress={onPress} style={styles.way}>
      {Icon ? <Icon size={18} color={colors.textPrimary} /> : null}
      <Text kind="label" lines={2} align="center" style={styles.title}>
        {title}
      </Text>
      <View style={styles.badge}>
        <Badge count={waiting} />
      </View>
    </Card>
  );
}

/**
 * Two items of 140 with the gap of 8 need 288 points, three need 436 and four need 584. A list
 * between 288 and 436 wide therefore shows two in a row, and flexGrow stretches them to fill it.
 */
const styles = StyleSheet.create({
  // Close together, to leave room for the list of people.
  head: { gap: 10, marginTop: -8 },
  ways: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  // Two in a row on a phone, more on wider screens.
  way: {
    flexBasis: 140,
    flexGrow: 1,
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 10,
    paddingVertical: 2,
  },
  title: { flexShrink: 1 },
  badge: { position: "absolute", top: -6, right: -4, pointerEvents: "none" },
  modes: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  mode: { flexBasis: 140, flexGrow: 1 },
});
