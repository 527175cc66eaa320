/*
 * Renders the switch between the directory's views as a row of three tabs, with a second row of
 * two parts that appears only while friends or requests are shown. No state is held here: the
 * parent passes the current view, and a press reports the wanted one through onChange. The numbers
 * come from one counts record but show differently, in brackets after a tab's title and as a badge
 * in the second row.
 */
import { useTranslation } from "core/language/useTranslation";
import { Badge } from "core/ui/Badge";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { DirectoryView } from "./useDirectory";

interface Props {
  view: DirectoryView;
  /** Only the numbers that are loaded. */
  counts: Partial<Record<DirectoryView, number>>;
  /**
   * Also called when the current tab is pressed again, with the same view.
   */
  onChange: (view: DirectoryView) => void;
}

/** Tabs for everyone, friends and blocked people. Friend requests are listed beside the friends. */
export function ViewTabs({ view, counts, onChange }: Props) {
  // A tab whose count is undefined shows its title alone, while a loaded zero shows as (0),
  // because the check below is for undefined and not for a falsy value.
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <>
      <View role="tablist" style={[styles.tabs, { borderColor: colors.border }]}>
        {(["all", "friends", "blocked"] as const).map((tab) => (
          <Touchable
            key={tab}
            role="tab"
            selected={view === tab}
            onPress={() => onChange(tab)}
            style={[styles.tab, { borderColor: view === tab ? colors.accent : "transparent" }]}
          >
            <Text kind="label" lines={2} align="center" tone={view === tab ? "primary" : "secondary"}>
              {t(`contacts.${tab}`)} {counts[tab] === undefined ? "" : `(${counts[tab]})`}
            </Text>
          </Touchable>
        ))}
      </View>
      {view === "friends" || view === "requests" ? (
        <View style={styles.parts}>
          <Part
            title={t("contacts.friends")}
            selected={view === "friends"}
            onPress={() => onChange("friends")}
          />
          <Part
            title={t("contacts.requestsInFriends")}
            count={counts.requests}
            selected={view === "requests"}
            onPress={() => onChange("requests")}
          />
        </View>
      ) : null}
    </>
  );
}

interface PartProps {
  title: string;
  count?: number;
  selected: boolean;
  onPress: () => void;
}

/**
 * One half of the second row. The friends part passes no count, and the requests may not be
 * counted yet; both then hand a zero to the badge.
 */
function Part({ title, count = 0, selected, onPress }: PartProps) {
  const { colors } = useTheme();
  return (
    <Touchable
      selected={selected}
      onPress={onPress}
      style={[styles.part, { backgroundColor: selected ? colors.accentSoft : "transparent" }]}
    >
      <Text kind="label" lines={1} tone={selected ? "accent" : "secondary"} style={styles.title}>
        {title}
      </Text>
      <Badge count={count} />
    </Touchable>
  );
}

/**
 * Unselected tabs keep a transparent border of the same width as the selected one, so choosing a
 * tab doesn't shift the layout.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", paddingHorizontal: 6, borderBottomWidth: StyleSheet.hairlineWidth },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    paddingHorizontal: 6,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 2,
  },
  parts: { flexDirection: "row", gap: 6, paddingHorizontal: 12, paddingTop: 8 },
  part: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
  title: { flexShrink: 1 },
});
