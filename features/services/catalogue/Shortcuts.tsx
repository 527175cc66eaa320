/*
 * Shows the entry points above the catalogue: two cards, for creating a service and for incoming
 * bookings, and below them a bar with three smaller links. Each one only opens a screen, and no
 * state is kept here. The layout adapts to large fonts, and the decoration to reduced visuals.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useLargeFont } from "core/ui/useLargeFont";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { LucideIcon } from "lucide-react-native";
import Briefcase from "lucide-react-native/icons/briefcase";
import History from "lucide-react-native/icons/history";
import Plus from "lucide-react-native/icons/plus";
import Radio from "lucide-react-native/icons/radio";
import Users from "lucide-react-native/icons/users";
import { StyleSheet, View } from "react-native";
import { useIsReduced } from "../ServicesScreen";

/** Links to offering services and to one's own bookings. */
export function Shortcuts() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // With a large font three titles would not fit side by side, so the bar falls back to the
  // default column.
  const isRow = !useLargeFont();
  // The divider is an upright line, 1 wide and 18 high, which only makes sense between links in a
  // row. The same element is placed twice below, and in a column both places are empty.
  const divider = isRow ? <View style={[styles.divider, { backgroundColor: colors.border }]} /> : null;
  return (
    <>
      <View style={styles.cards}>
        <ShortcutCard
          icon={Plus}
          isMain
          title={t("portal.servicesHome.featured.createTitle")}
          detail={t("portal.servicesHome.featured.createSubtitle")}
          onPress={() => open("CreateService")}
        />
        <ShortcutCard
          icon={Users}
          title={t("portal.servicesHome.featured.ordersTitle")}
          detail={t("portal.servicesHome.featured.ordersSubtitle")}
          onPress={() => open("IncomingBookings")}
        />
      </View>
      <View
        style={[
          styles.bar,
          isRow && styles.row,
          { borderColor: colors.border, backgroundColor: colors.surface },
        ]}
      >
        <Shortcut
          icon={History}
          title={t("portal.servicesHome.mini.myBookings")}
          onPress={() => open("MyBookings")}
        />
        {divider}
        <Shortcut
          icon={Radio}
          title={t("portal.servicesHome.mini.channels")}
          onPress={() => open("ChannelsHub")}
        />
        {divider}
        <Shortcut
          icon={Briefcase}
          title={t("portal.servicesHome.mini.library")}
          onPress={() => open("MyServices")}
        />
      </View>
    </>
  );
}

/**
 * Shared by the cards and the small links; cards add a detail line and the optional emphasis.
 */
interface ShortcutProps {
  icon: LucideIcon;
  title: string;
  onPress: () => void;
}

/**
 * `isMain` marks the card to stand out. Its filled disc stays with reduced visuals, and only the
 * gradient behind the texts is dropped.
 */
function ShortcutCard({
  icon: Icon,
  title,
  detail,
  isMain,
  onPress,
}: ShortcutProps & { detail: string; isMain?: boolean }) {
  // `accent` must be a six-digit hex colour, because the gradient appends two hex digits of
  // opacity to it: 38 is 56 of 255, about 22%, and 08 is about 3%. A colour written as "rgb(…)"
  // would become invalid.
  const { colors, onAccent } = useTheme();
  const isReduced = useIsReduced();
  return (
    <Card onPress={onPress} style={styles.card}>
      {isMain && !isReduced ? (
        <LinearGradient
          colors={[`${colors.accent}38`, `${colors.accent}08`]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[StyleSheet.absoluteFill, styles.glow]}
        />
      ) : null}
      <View style={[styles.disc, { backgroundColor: isMain ? colors.accent : colors.accentSoft }]}>
        <Icon size={20} color={isMain ? onAccent : colors.accent} />
      </View>
      <View style={styles.fill}>
        <Text kind="strong" lines={1}>
          {title}
        </Text>
        <Text kind="caption" tone="secondary" lines={1}>
          {detail}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The title is held to one line and may shrink, so a long one is cut short instead of pushing its
 * neighbours out of the bar.
 */
function Shortcut({ icon: Icon, title, onPress }: ShortcutProps) {
  const { colors } = useTheme();
  return (
    <Touchable onPress={onPress} style={styles.shortcut}>
      <Icon size={15} color={colors.textSecondary} />
      <Text kind="label" lines={1} style={styles.name}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * Two cards need 140 + 14 + 140 = 294 of width. On anything narrower the second wraps to a new
 * line, and `flexGrow` stretches each to the full width. `overflow` on the card clips the gradient
 * to its corners. The links grow from the width of their own content, so longer titles get more
 * room.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: "row", flexWrap: "wrap", gap: 14 },
  card: {
    flexGrow: 1,
    flexBasis: 140,
    flexDirection: "row",
    alignItems: "center",
    padding: 10,
    gap: 8,
    overflow: "hidden",
  },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: "center", justifyContent: "center" },
  // Browsers would draw it over the texts.
  glow: { zIndex: -1 },
  fill: { flex: 1 },
  bar: { borderRadius: 16, borderWidth: 1 },
  row: { flexDirection: "row", alignItems: "center" },
  divider: { width: 1, height: 18 },
  shortcut: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 5,
    paddingHorizontal: 6,
  },
  name: { flexShrink: 1, fontSize: 13, lineHeight: 18 },
});
