/*
 * Draws the filters of the incoming bookings as a row of icon tabs, in the order of
 * `incomingTabs`. It keeps no state: the parent passes the chosen tab and gets each tap back
 * through `onChange`, even one on the tab already chosen.
 */
import { useTranslation } from "core/language/useTranslation";
import { column } from "core/ui/column";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Clock from "lucide-react-native/icons/clock";
import LayoutGrid from "lucide-react-native/icons/layout-grid";
import { StyleSheet, View } from "react-native";
import { type IncomingTab, incomingTabs } from "../bookingsQueries";

/**
 * Needs an entry for every `IncomingTab`, or the lookup below no longer compiles. `as const` keeps
 * the translation keys as literal types instead of plain strings.
 */
const looks = {
  pending: { icon: Clock, name: "portal.bookingCard.status.pending" },
  confirmed: { icon: CircleCheck, name: "portal.bookingCard.status.confirmed" },
  all: { icon: LayoutGrid, name: "portal.myBookings.tabs.all" },
} as const;

interface Props {
  value: IncomingTab;
  onChange: (tab: IncomingTab) => void;
}

/** Filter tabs: new requests, confirmed and all. */
export function StateTabs({ value, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <View role="tablist" style={styles.row}>
      {incomingTabs.map((tab) => {
        // Renamed with a capital, because JSX takes a lowercase tag for a built-in element. `name`
        // isn't drawn; it reaches the user only as the tab's label.
        const { icon: Icon, name } = looks[tab];
        const isChosen = tab === value;
        return (
          <Touchable
            key={tab}
            role="tab"
            label={t(name)}
            selected={isChosen}
            onPress={() => onChange(tab)}
            style={[
              styles.tab,
              { backgroundColor: isChosen ? colors.accent : colors.surface, borderColor: colors.border },
            ]}
          >
            <Icon size={22} color={isChosen ? onAccent : colors.textSecondary} />
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * `column` is spread first, so the row direction and paddings here win over its own.
 */
const styles = StyleSheet.create({
  row: { ...column, flexDirection: "row", gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  tab: {
    flex: 1,
    height: 48,
    borderRadius: 16,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
