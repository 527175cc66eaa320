/*
 * Draws a row of tabs from the list it is given and reports presses through `onTabChange`. It
 * keeps no state: the highlight moves only when the parent passes a new `activeTab`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Gift from "lucide-react-native/icons/gift";
import Search from "lucide-react-native/icons/search";
import User from "lucide-react-native/icons/user";
import { StyleSheet, View } from "react-native";

export type AdTab = "looking" | "offering" | "my";

/**
 * `Tab` lets a screen offer just some of the tabs. Its `onTabChange` then receives only those, not
 * the whole of `AdTab`.
 */
interface Props<Tab extends AdTab> {
  tabs: readonly Tab[];
  activeTab: Tab;
  onTabChange: (tab: Tab) => void;
}

const icons = { looking: Search, offering: Gift, my: User };

/** Tabs for requests, offers and the user's own ads. */
export function AdTabSwitcher<Tab extends AdTab>({ tabs, activeTab, onTabChange }: Props<Tab>) {
  const { t } = useTranslation();
  const { colors, inks, onAccent } = useTheme();
  return (
    <View role="tablist" style={[styles.bar, { borderColor: colors.border }]}>
      {tabs.map((tab) => {
        const Icon = icons[tab as AdTab];
        const title = t(`ads.${tab as AdTab}`);
        const isActive = tab === activeTab;
        // An active "offering" tab is filled with the accent colour, while the other active tabs
        // get a raised surface and an accent border.
        const isFilled = isActive && tab === "offering";
        // Text on the filled tab needs `onAccent` to be readable. The gift icon differs from its
        // title in one case: on an inactive tab it keeps the accent colour while the title is
        // secondary.
        const ink = isFilled ? onAccent : isActive ? inks.accent : inks.secondary;
        return (
          <Touchable
            key={tab}
            role="tab"
            selected={isActive}
            onPress={() => onTabChange(tab)}
            style={[
              styles.tab,
              isActive && { backgroundColor: isFilled ? colors.accent : colors.surfaceElevated },
              isActive && { borderColor: colors.accent },
            ]}
          >
            <Icon size={17} color={tab === "offering" && !isActive ? colors.accent : ink} />
            <Text kind="label" lines={1} style={[styles.title, { color: ink }]}>
              {title}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The transparent border of an inactive tab takes up the same space as the coloured one, so tabs
 * don't change size when the selection moves.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", flexWrap: "wrap", gap: 4 },
  tab: {
    // Tabs are as wide as their titles need.
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 8,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: "transparent",
  },
  title: { flexShrink: 1 },
});
