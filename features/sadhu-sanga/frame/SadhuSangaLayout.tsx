/*
 * Frames the screens of one section: a header with back and bell buttons, the screen's content,
 * and a tab bar floating over its lower end. A single table gives the bar its order, icons and
 * routes, and the type of a tab is derived from it. The bar is positioned absolutely and takes up
 * no room, so scrollable content gets extra padding below, while screens that scroll by themselves
 * have to add it with `spaceBelow`.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open, type RouteName } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Bell from "lucide-react-native/icons/bell";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import CirclePlay from "lucide-react-native/icons/circle-play";
import House from "lucide-react-native/icons/house";
import UserRound from "lucide-react-native/icons/user-round";
import { type ReactNode, useEffect, useState } from "react";
import { Keyboard, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/**
 * The order here is the order in the bar. Each key also completes a translation key under
 * `portal.sadhuSangaLayout.tabs`, so a new tab needs a text there. `as const` keeps the exact keys
 * and routes for the types, while `satisfies` still checks each entry.
 */
const tabs = {
  home: { icon: House, route: "SadhuSangaHub" },
  schedule: { icon: CalendarDays, route: "SadhuSangaSchedule" },
  live: { icon: CirclePlay, route: "SadhuSangaLive" },
  profile: { icon: UserRound, route: "SadhuSangaProfile" },
} as const satisfies Record<string, { icon: LucideIcon; route: RouteName }>;

type SangaTab = keyof typeof tabs;

/** Replaces the current tab instead of stacking on it, so that going back leaves the section. */
export function useOpenTab() {
  const replace = useReplace();
  return (tab: SangaTab) => void replace(tabs[tab].route);
}

/** Bottom padding that keeps content clear of the floating tab bar. */
export const spaceBelow = 110;

interface Props {
  /**
   * The tab that the screen belongs to. It is marked in the bar and becomes part of the header's
   * name.
   */
  tab: SangaTab;
  subtitle: string;
  /** Makes the content scrollable. Lists scroll by themselves. */
  scroll?: boolean;
  /**
   * Without `scroll` they are placed as they are, with no padding from this layout.
   */
  children: ReactNode;
}

/** Layout of the preachers' section, with header and tab bar. */
export function SadhuSangaLayout({ tab, subtitle, scroll, children }: Props) {
  // Added to the fixed space, because the bar moves up by the same inset. With an inset of 34 the
  // padding is 110 + 34 = 144. The bar's top is then at 34 + 8 + 64 = 106 at its minimum height,
  // which leaves a gap of 38.
  const { bottom } = useSafeAreaInsets();
  const isTyping = useIsTyping();
  return (
    <Screen header={<SectionHeader tab={tab} subtitle={subtitle} />} backdrop={<PlainGround />}>
      {scroll ? (
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: spaceBelow + bottom }]}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
      ) : (
        children
      )}
      {isTyping ? null : <TabBar active={tab} />}
    </Screen>
  );
}

/** Hides the tab bar while the keyboard is open, where it would cover search results. */
function useIsTyping(): boolean {
  const [isTyping, setTyping] = useState(false);
  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", () => setTyping(true));
    const hidden = Keyboard.addListener("keyboardDidHide", () => setTyping(false));
    // Without this, each screen that was opened would leave two listeners behind, which go on
    // setting the state of an unmounted component.
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return isTyping;
}

/**
 * Fills the area behind the content with the theme's background colour. It takes no touches of its
 * own and needs a parent with a size, since it is stretched to the parent's edges.
 */
export function PlainGround() {
  const { colors } = useTheme();
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]} />;
}

/**
 * The name joins tab and section, so the four screens have different names although they show the
 * same title.
 */
function SectionHeader({ tab, subtitle }: Pick<Props, "tab" | "subtitle">) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.header}>
      <Header
        name={`${t(`portal.sadhuSangaLayout.tabs.${tab}`)} · ${t("portal.sadhuSangaLayout.title")}`}
        onBack={() => goBackOr("Portal")}
        actions={
          <Touchable
            label={t("portal.sadhuSangaSmartPush.headerTitle")}
            onPress={() => open("SadhuSangaSmartPush")}
            style={[styles.bell, { backgroundColor: colors.surface, borderColor: colors.border }]}
          >
            <Bell size={20} color={colors.textPrimary} />
            <View style={[styles.dot, { borderColor: colors.surface }]} />
          </Touchable>
        }
      >
        <Text kind="title" lines={1} style={styles.title}>
          {t("portal.sadhuSangaLayout.title")}
        </Text>
        <Text kind="caption" tone="secondary" lines={2} style={styles.subtitle}>
          {subtitle}
        </Text>
      </Header>
    </View>
  );
}

/**
 * Lays the surface colour over an underlay in the background colour, so that a translucent surface
 * doesn't let the content below show through. The layer has to come before the tabs, because later
 * siblings are drawn on top. The active tab gets no press handler, so pressing it doesn't replace
 * the screen with itself.
 */
function TabBar({ active }: { active: SangaTab }) {
  const { t } = useTranslation();
  const { brand, colors, dark } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const openTab = useOpenTab();
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        brand.shadows.soft,
        { bottom: 8 + bottom, backgroundColor: colors.background, borderColor: colors.border },
      ]}
    >
      {/* In dark mode the surface colour is translucent. */}
      <View style={[StyleSheet.absoluteFill, styles.surface, { backgroundColor: colors.surface }]} />
      {(Object.keys(tabs) as SangaTab[]).map((tab) => {
        // Needs a capital letter, since JSX takes a lowercase tag for a built-in element.
        const { icon: Icon } = tabs[tab];
        // `sign` colours the icon and `ink` the title. They differ only for the active tab in
        // light mode, with #FFAA00 for the icon and #9A5200 for the title.
        const [sign, ink] =
          tab === active
            ? [activeColor, dark ? activeColor : "#9A5200"]
            : [colors.textSecondary, colors.textSecondary];
        const title = t(`portal.sadhuSangaLayout.tabs.${tab}`);
        return (
          <Touchable
            key={tab}
            role="tab"
            selected={tab === active}
            onPress={tab === active ? undefined : () => openTab(tab)}
            style={styles.tab}
          >
            <Icon size={20} color={sign} />
            <Text kind="caption" lines={1} style={[styles.tabTitle, { color: ink }]}>
              {title}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/** Brand colour of the section, independent of the role. Texts use a darker shade in light mode. */
const activeColor = "#FFAA00";

/**
 * `surface` has a radius of 17 because it lies inside the bar's border: 18 minus the border width
 * of 1. Change them together, or the corners no longer fit.
 */
const styles = StyleSheet.create({
  header: { paddingTop: 8, paddingBottom: 6 },
  content: {
    paddingHorizontal: 16,
    paddingTop: 8,
    gap: 16,
    ...column,
  },
  title: { fontSize: 30, lineHeight: 44, fontWeight: "900" },
  subtitle: { fontSize: 12, lineHeight: 16 },
  bell: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    marginRight: 10,
    alignItems: "center",
    justifyContent: "center",
  },
  dot: {
    position: "absolute",
    top: 9,
    right: 10,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 1.5,
    backgroundColor: "#F9425F",
  },
  bar: {
    position: "absolute",
    left: 12,
    right: 12,
    minHeight: 64,
    borderRadius: 18,
    borderWidth: 1,
    flexDirection: "row",
  },
  surface: { borderRadius: 17 },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", gap: 3, paddingHorizontal: 2 },
  tabTitle: { fontSize: 11, lineHeight: 15, fontWeight: "700" },
});
