/*
 * Shows the title of the rooms screen, the count for the current tab and the switch between the
 * two tabs. It keeps no state: the parent passes the tab and count, and hears of a switch through
 * onChange.
 */
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { Tabs } from "core/ui/Tabs";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { StyleSheet, View } from "react-native";

/**
 * The union of tab names is derived from this list, so a new name also needs an entry in titles.
 */
const tabs = ["my", "open"] as const;
export type RoomsTab = (typeof tabs)[number];

interface Props {
  tab: RoomsTab;
  /** Number of rooms, once loaded. */
  count?: number;
  onChange: (tab: RoomsTab) => void;
  onBack?: () => void;
}

export function RoomsHeader({ tab, count, onChange, onBack }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const titles = { my: t("chat.myRoomsTab"), open: t("chat.openRoomsTab") };
  const nothing = t(tab === "my" ? "chat.noRooms" : "chat.openRoomsEmpty");
  // Three cases: undefined shows no detail while loading, 0 shows the tab's text for an empty
  // list, and 3 shows the tab's title followed by ": 3".
  const detail = count === undefined ? undefined : count > 0 ? `${titles[tab]}: ${count}` : nothing;
  // The badge is hidden from screen readers because the detail already has the number. It also
  // appears for 0.
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <Header
          title={t("chat.rooms.title")}
          detail={detail}
          onBack={onBack}
          actions={
            count === undefined ? null : (
              <View aria-hidden style={[styles.count, { backgroundColor: colors.surfaceElevated }]}>
                <MessageCircle size={16} color={inks.accent} />
                <Text kind="label" tone="accent">
                  {count}
                </Text>
              </View>
            )
          }
        />
      </View>
      <Tabs tabs={tabs} value={tab} titleOf={(name) => titles[name]} onChange={onChange} testID="rooms-tab" />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 10 },
  // The list has its own horizontal padding.
  top: { marginTop: -8, marginLeft: -16, marginRight: -6 },
  count: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 32,
    borderRadius: 16,
    paddingHorizontal: 12,
  },
});
