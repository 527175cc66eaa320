/*
 * Renders the controls above the news list. It holds no state of its own: the chosen category and
 * the personal switch come in as props, and a tap only reports the wanted value through a
 * callback. The tradition row is the exception, since it reads the user session itself and shows
 * the god mode panel, a plain label or nothing.
 */
import { GodModeFiltersPanel } from "core/godMode/GodModeFiltersPanel";
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { ChipRow } from "core/ui/ChipRow";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Building from "lucide-react-native/icons/building-2";
import Calendar from "lucide-react-native/icons/calendar";
import GraduationCap from "lucide-react-native/icons/graduation-cap";
import Heart from "lucide-react-native/icons/heart";
import Grid from "lucide-react-native/icons/layout-grid";
import Rss from "lucide-react-native/icons/rss";
import Sun from "lucide-react-native/icons/sun";
import { StyleSheet, View } from "react-native";

/**
 * `value` is what the caller gets as the filter, while `name` only selects the translated title.
 * They are separate fields because the two differ for "all".
 */
const categories = [
  { value: "", name: "all", icon: Grid },
  { value: "spiritual", name: "spiritual", icon: Sun },
  { value: "events", name: "events", icon: Calendar },
  { value: "education", name: "education", icon: GraduationCap },
  { value: "wellness", name: "wellness", icon: Heart },
] as const;

interface Props {
  category: string;
  onCategory: (category: string) => void;
  isPersonal: boolean;
  /**
   * Receives the state wanted after the tap, not the current one.
   */
  onPersonal: (isPersonal: boolean) => void;
}

/** Filters of the feed: tradition, personal feed and category. */
export function FeedHead({ category, onCategory, isPersonal, onPersonal }: Props) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <View style={styles.head}>
      <Tradition />
      <View style={styles.row}>
        <Chip
          title={t("news.myFeed")}
          icon={Rss}
          selected={isPersonal}
          solid
          onPress={() => onPersonal(!isPersonal)}
        />
        {isPersonal ? <Sun size={16} color={inks.accent} /> : null}
        <Text kind="label" tone="secondary" style={!isPersonal && styles.dull}>
          {t(isPersonal ? "news.personalized" : "news.general")}
        </Text>
      </View>
      <ChipRow
        options={categories.map(({ value, name, icon }) => ({
          value,
          icon,
          title: t(`news.categories.${name}`),
        }))}
        value={category}
        onChange={onCategory}
        solid
      />
    </View>
  );
}

/** The user's tradition, or the one selected in god mode. */
function Tradition() {
  const { colors } = useTheme();
  // A falsy `activeMathId` is handed to the panel as undefined.
  const { user, godModeFilters, activeMathId, setActiveMath } = useUser();
  // God mode is checked first, so such a user gets the panel even if a tradition of their own is
  // set.
  if (user?.godModeEnabled)
    return (
      <GodModeFiltersPanel
        filters={godModeFilters}
        activeMathId={activeMathId || undefined}
        onSelectMath={setActiveMath}
      />
    );
  // Covers both a missing user and a user without a tradition. With null there is no child, so the
  // head adds no gap for it.
  if (!user?.madh) return null;
  return (
    <View style={styles.row}>
      <Building size={16} color={colors.textSecondary} />
      <Text kind="label" tone="secondary" lines={1} style={styles.name}>
        {user.madh}
      </Text>
    </View>
  );
}

/**
 * `name` may shrink, so a long tradition is cut to one line beside the icon instead of running
 * past the edge.
 */
const styles = StyleSheet.create({
  head: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { flexShrink: 1 },
  dull: { opacity: 0.5 },
});
